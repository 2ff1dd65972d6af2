import { chromium } from '@playwright/test';
import { LocalBackend } from '../e2e/harness/LocalBackend.ts';
import { reportFeedPage } from './bench/reportFeedPage.ts';
import { reportHomeScroll } from './bench/reportHomeScroll.ts';
import { reportStart } from './bench/reportStart.ts';
import { reportTaps } from './bench/reportTaps.ts';
import { reportTimelineEditor } from './bench/reportTimelineEditor.ts';
import { reportUpload } from './bench/reportUpload.ts';
import { buildWeb } from './buildWeb.ts';
import { chromiumArguments, chromiumInPlace, installChromium } from './chromium.ts';
import { giveUp } from './giveUp.ts';
import { endTogether } from './runTool.ts';

const reports = {
  start: reportStart,
  taps: reportTaps,
  home: reportHomeScroll,
  timeline: reportTimelineEditor,
  upload: reportUpload,
  feed: reportFeedPage,
};

// Behind the file and the command.
const asked = process.argv.slice(3);
const unknown = asked.filter(name => !Object.hasOwn(reports, name));
if (unknown.length > 0) {
  console.error(
    `There is no "${unknown[0]}" to measure, only: ${Object.keys(reports).join(', ')}.`,
  );
  process.exit(1);
}

endTogether();
await installChromium().then(buildWeb).catch(giveUp);
const server = await LocalBackend.start();
const browser = await chromium.launch({
  executablePath: chromiumInPlace(),
  args: chromiumArguments,
});
for (const [name, report] of Object.entries(reports)) {
  if (asked.length === 0 || asked.includes(name)) await report(browser, server);
}
await browser.close();
server.stop();
process.exit(0);
