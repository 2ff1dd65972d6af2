import { chromium } from '@playwright/test';
import { LocalBackend } from '../e2e/harness/LocalBackend.ts';
import { buildWeb } from './buildWeb.ts';
import { chromiumInPlace, installChromium } from './chromium.ts';
import { measureStart } from './measureStart.ts';
import type { StartFigures } from './measureStart.ts';
import { endTogether } from './runTool.ts';

endTogether();
const runs = 7;
const slow = { cpu: 4, bytesPerSecond: 8_100_000 / 8, latencyMs: 165 };

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

const row = (name: string, value: string, budget = '') =>
  console.log(`${name.padEnd(46)}${value.padStart(10)}   ${budget}`);
const kb = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const seconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;

await installChromium();
await buildWeb();
const server = await LocalBackend.start();
const browser = await chromium.launch({
  executablePath: chromiumInPlace(),
  args: ['--no-sandbox', '--enable-precise-memory-info'],
});

/** Medians; the first run only warms the machine up. */
async function measure(path: string, profile?: typeof slow) {
  const all: StartFigures[] = [];
  for (let run = 0; run <= runs; run++) {
    all.push(await measureStart(browser, server.url + path, profile));
  }
  const figure = (name: keyof StartFigures) => median(all.slice(1).map(run => run[name]));
  return {
    usableMs: figure('usableMs'),
    firstPaintMs: figure('firstPaintMs'),
    scriptBytes: figure('scriptBytes'),
    scriptBytesSent: figure('scriptBytesSent'),
    requests: figure('requests'),
    heapBytes: figure('heapBytes'),
  };
}

console.log(`Start of the signed-out app, medians of ${runs}. Under 10 % is noise.\n`);
for (const [name, path] of [
  ['Web app', '/'],
  ['Phone app', '/phone/app?os=ios'],
]) {
  const usual = await measure(path);
  const slowed = await measure(path, slow);
  const hasBudget = path === '/';
  row(name, 'measured', hasBudget ? 'budget   yardstick' : '');
  row(
    '  scripts until usable, gzip',
    kb(usual.scriptBytesSent),
    hasBudget ? '400 KB   2,422 KB' : '',
  );
  row('  the same, raw', kb(usual.scriptBytes));
  row('  usable', seconds(usual.usableMs), hasBudget ? '         1.05 s' : '');
  row(
    '  usable, slow phone and network',
    seconds(slowed.usableMs),
    hasBudget ? '1.8 s    5.5 s' : '',
  );
  row('  first paint, the same', seconds(slowed.firstPaintMs), hasBudget ? '0.3 s    0.5 s' : '');
  row('  requests until usable', String(usual.requests));
  row('  memory of scripts', `${(usual.heapBytes / 1e6).toFixed(1)} MB`);
  console.log();
}
await browser.close();
server.stop();
