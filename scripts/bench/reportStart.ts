import type { Browser } from '@playwright/test';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { measureStart, slow, type Start, type StartFigures } from './measureStart.ts';
import { asKb, asMb, asSeconds, printRow, printTitle } from './printRow.ts';

const runs = 7;

/** Medians; the first run only warms the machine up. */
async function measure(browser: Browser, start: Start) {
  const all: StartFigures[] = [];
  for (let run = 0; run <= runs; run++) all.push(await measureStart(browser, start));
  return (name: keyof StartFigures) =>
    all
      .slice(1)
      .map(figures => figures[name])
      .sort((a, b) => a - b)[Math.floor(runs / 2)];
}

/** From the address to the first button of the landing, or the first card of the home. */
export async function reportStart(browser: Browser, server: LocalBackend) {
  console.log(`\nStart: medians of ${runs}, under 10 % is noise.`);
  console.log('Slow: processor 4 times slower, 8.1 Mbit/s, 165 ms away.');

  const landing = { address: () => `${server.url}/`, target: '#root [role=button]' };
  const home = {
    address: async () => `${server.url}/?token=${await server.signIn('ana@acme.test')}`,
    target: '[data-testid=feed-list] [role=button]',
  };

  printTitle('Web app, signed out');
  let usual = await measure(browser, landing);
  let slowed = await measure(browser, { ...landing, slow });
  let again = await measure(browser, { ...landing, slow, isSecondVisit: true });
  printRow('scripts until usable, gzip', asKb(usual('scriptBytesSent')), '262 KB', '2,422 KB');
  printRow('scripts until usable, raw', asKb(usual('scriptBytes')), '', '8,251 KB');
  printRow('usable', asSeconds(usual('usableMs')), '', '1.05 s');
  printRow('usable, slow', asSeconds(slowed('usableMs')), '1.40 s', '5.50 s');
  printRow('first paint, slow', asSeconds(slowed('firstPaintMs')), '0.30 s', '0.50 s');
  printRow('usable at the second visit, slow', asSeconds(again('usableMs')), '0.92 s');
  printRow('requests until usable', String(usual('requests')), '', '9');
  printRow('memory of scripts', asMb(usual('heapBytes')), '', '18.8 MB');

  printTitle('Web app, signed in');
  usual = await measure(browser, home);
  slowed = await measure(browser, { ...home, slow });
  again = await measure(browser, { ...home, slow, isSecondVisit: true });
  printRow('scripts until usable, gzip', asKb(usual('scriptBytesSent')), '395 KB');
  printRow('usable', asSeconds(usual('usableMs')));
  printRow('usable, slow', asSeconds(slowed('usableMs')), '1.95 s');
  printRow('usable at the second visit, slow', asSeconds(again('usableMs')), '1.45 s');

  printTitle('Phone app in the browser, signed out');
  const phone = { ...landing, address: () => `${server.url}/phone/app` };
  usual = await measure(browser, phone);
  slowed = await measure(browser, { ...phone, slow });
  printRow('scripts until usable, gzip', asKb(usual('scriptBytesSent')));
  printRow('usable', asSeconds(usual('usableMs')));
  printRow('usable, slow', asSeconds(slowed('usableMs')));
}
