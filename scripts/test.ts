import { buildWeb } from './buildWeb.ts';
import { runChecks } from './checks.ts';
import { installChromium } from './chromium.ts';
import { runJest } from './runJest.ts';
import { runJourneys } from './runJourneys.ts';
import { runPhoneJourneys } from './runPhoneJourneys.ts';
import { endTogether } from './runTool.ts';
import { summarise } from './summarise.ts';

/** Answers what is in the way of the journeys, or nothing. */
async function prepareJourneys() {
  try {
    await installChromium();
    await buildWeb();
  } catch (error) {
    return (error as Error).message;
  }
}

endTogether();
// All leave cores idle for a good part of their time.
const [failed, unitTests, phoneJourneys, obstacle] = await Promise.all([
  runChecks(),
  runJest(),
  runPhoneJourneys(),
  prepareJourneys(),
]);
if (obstacle) {
  console.error(`\n${obstacle}`);
  summarise([...failed, 'browser journeys (not run)'], [unitTests, phoneJourneys]);
}
summarise(failed, [unitTests, phoneJourneys, await runJourneys()]);
