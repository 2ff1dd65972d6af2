import { chromium } from '@playwright/test';
import { LocalBackend } from '../e2e/harness/LocalBackend.ts';
import { measureFeedPage } from './bench/feedPage.ts';
import { printRow, printTitle } from './bench/printRow.ts';
import { reportHomeScroll } from './bench/reportHomeScroll.ts';
import { reportStart } from './bench/reportStart.ts';
import { reportTimelineEditor } from './bench/reportTimelineEditor.ts';
import { reportUpload } from './bench/reportUpload.ts';
import { buildWeb } from './buildWeb.ts';
import { chromiumInPlace, installChromium } from './chromium.ts';
import { giveUp } from './giveUp.ts';
import { endTogether } from './runTool.ts';

endTogether();
await installChromium().then(buildWeb).catch(giveUp);
const server = await LocalBackend.start();
const browser = await chromium.launch({
  executablePath: chromiumInPlace(),
  args: process.getuid?.() === 0 ? ['--no-sandbox'] : [],
});
await reportStart(browser, server);
await reportHomeScroll(browser, server);
await reportTimelineEditor(browser, server);
await reportUpload(browser, server);
await browser.close();
server.stop();

const page = await measureFeedPage();
printTitle('A page of 15 into a feed of 3,000 entries');
printRow('until all is stored', `${page.ms.toFixed(1)} ms`);
printRow('selectors that gave something new', String(page.changed));
printRow('the same, all entries known before', String(page.changedByKnownPage));
process.exit(0);
