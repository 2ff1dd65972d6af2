import { chromium } from '@playwright/test';
import { LocalBackend } from '../e2e/harness/LocalBackend.ts';
import { measureFeedPage } from './bench/feedPage.ts';
import { measureStart } from './bench/measureStart.ts';
import type { SlowProfile, StartFigures } from './bench/measureStart.ts';
import { buildWeb } from './buildWeb.ts';
import { chromiumInPlace, installChromium } from './chromium.ts';
import { endTogether } from './runTool.ts';

endTogether();
const runs = 7;
const slowPhone: SlowProfile = { cpu: 4, bytesPerSecond: 8_100_000 / 8, latencyMs: 165 };

const kb = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const seconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;
/** The yardstick is a large app of another kind on the same stack, measured once. */
const row = (name: string, measured: string, budget = '', yardstick = '') =>
  console.log(
    [name.padEnd(44), measured.padStart(9), budget.padStart(9), yardstick.padStart(10)].join(' '),
  );

await installChromium();
await buildWeb();
const server = await LocalBackend.start();
const browser = await chromium.launch({
  executablePath: chromiumInPlace(),
  args: process.getuid?.() === 0 ? ['--no-sandbox'] : [],
});

/** Medians; the first run only warms the machine up. */
async function measure(path: string, slow?: SlowProfile) {
  const all: StartFigures[] = [];
  for (let run = 0; run <= runs; run++) {
    all.push(await measureStart(browser, server.url + path, slow));
  }
  return (name: keyof StartFigures) =>
    all
      .slice(1)
      .map(figures => figures[name])
      .sort((a, b) => a - b)[Math.floor(runs / 2)];
}

console.log(`Signed-out start, medians of ${runs}; under 10 % is noise.`);
console.log('"Slow": processor 4 times slower, 8.1 Mbit/s, 165 ms away.\n');
row('Web app', 'measured', 'budget', 'yardstick');
let usual = await measure('/');
let slow = await measure('/', slowPhone);
row('scripts until usable, gzip', kb(usual('scriptBytesSent')), '400 KB', '2,422 KB');
row('scripts until usable, raw', kb(usual('scriptBytes')), '', '8,251 KB');
row('usable', seconds(usual('usableMs')), '', '1.05 s');
row('usable, slow', seconds(slow('usableMs')), '1.80 s', '5.50 s');
row('first paint, slow', seconds(slow('firstPaintMs')), '0.30 s', '0.50 s');
row('requests until usable', String(usual('requests')), '', '9');
row('memory of scripts', `${(usual('heapBytes') / 1e6).toFixed(1)} MB`, '', '18.8 MB');

row('\nPhone app in the browser', ' measured');
usual = await measure('/phone/app');
slow = await measure('/phone/app', slowPhone);
row('scripts until usable, gzip', kb(usual('scriptBytesSent')));
row('usable', seconds(usual('usableMs')));
row('usable, slow', seconds(slow('usableMs')));
await browser.close();
server.stop();

const page = await measureFeedPage();
row('\nA page of 15 into a feed of 3,000 entries', ' measured');
row('until all is stored', `${page.ms.toFixed(1)} ms`);
row('selectors that gave something new', String(page.changed));
row('the same, all entries known before', String(page.changedByKnownPage));
process.exit(0);
