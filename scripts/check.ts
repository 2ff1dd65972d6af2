import { runChecks } from './checks.ts';
import { runJest } from './runJest.ts';
import { endTogether } from './runTool.ts';
import { summarise } from './summarise.ts';

endTogether();
const failed = await runChecks();
summarise(failed, [await runJest()]);
