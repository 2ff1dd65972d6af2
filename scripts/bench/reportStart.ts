import type { Browser } from '@playwright/test';
import { measureStart } from './measureStart.ts';
import type { SlowProfile, StartFigures } from './measureStart.ts';
import { asKb, asMb, asSeconds, printRow, printTitle } from './printRow.ts';

const runs = 7;
const slowPhone: SlowProfile = { cpu: 4, bytesPerSecond: 8_100_000 / 8, latencyMs: 165 };

/** Medians; the first run only warms the machine up. */
async function measure(browser: Browser, url: string, slow?: SlowProfile) {
  const all: StartFigures[] = [];
  for (let run = 0; run <= runs; run++) all.push(await measureStart(browser, url, slow));
  return (name: keyof StartFigures) =>
    all
      .slice(1)
      .map(figures => figures[name])
      .sort((a, b) => a - b)[Math.floor(runs / 2)];
}

/** From the address to the first button of the signed-out app that can be clicked. */
export async function reportStart(browser: Browser, serverUrl: string) {
  console.log(`\nStart, signed out: medians of ${runs}, under 10 % is noise.`);
  console.log('Slow: processor 4 times slower, 8.1 Mbit/s, 165 ms away.');

  printTitle('Web app');
  let usual = await measure(browser, `${serverUrl}/`);
  let slow = await measure(browser, `${serverUrl}/`, slowPhone);
  printRow('scripts until usable, gzip', asKb(usual('scriptBytesSent')), '400 KB', '2,422 KB');
  printRow('scripts until usable, raw', asKb(usual('scriptBytes')), '', '8,251 KB');
  printRow('usable', asSeconds(usual('usableMs')), '', '1.05 s');
  printRow('usable, slow', asSeconds(slow('usableMs')), '1.80 s', '5.50 s');
  printRow('first paint, slow', asSeconds(slow('firstPaintMs')), '0.30 s', '0.50 s');
  printRow('requests until usable', String(usual('requests')), '', '9');
  printRow('memory of scripts', asMb(usual('heapBytes')), '', '18.8 MB');

  printTitle('Phone app in the browser');
  usual = await measure(browser, `${serverUrl}/phone/app`);
  slow = await measure(browser, `${serverUrl}/phone/app`, slowPhone);
  printRow('scripts until usable, gzip', asKb(usual('scriptBytesSent')));
  printRow('usable', asSeconds(usual('usableMs')));
  printRow('usable, slow', asSeconds(slow('usableMs')));
}
