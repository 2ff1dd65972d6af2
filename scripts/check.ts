import { runChecks } from './checks.ts';
import { runJest } from './runJest.ts';
import { runPhoneJourneys } from './runPhoneJourneys.ts';
import { endTogether } from './runTool.ts';
import { summarise } from './summarise.ts';

endTogether();
const [failed, ...tests] = await Promise.all([runChecks(), runJest(), runPhoneJourneys()]);
summarise(failed, tests);
