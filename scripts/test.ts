import { buildWeb } from './buildWeb.ts';
import { runChecks } from './checks.ts';
import { installChromium } from './chromium.ts';
import { runJest } from './runJest.ts';
import { runJourneys } from './runJourneys.ts';
import { endTogether } from './runTool.ts';
import { summarise } from './summarise.ts';

endTogether();
const failed = await runChecks();
const unitTests = await runJest();
try {
  await installChromium();
  await buildWeb();
  summarise(failed, [unitTests, await runJourneys()]);
} catch (error) {
  console.error(`\n${(error as Error).message}`);
  summarise([...failed, 'browser journeys (not run)'], [unitTests]);
}
