import type { Browser } from '@playwright/test';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { measureHomeScroll } from './homeScroll.ts';
import { asMb, printRow, printTitle } from './printRow.ts';

export async function reportHomeScroll(browser: Browser, server: LocalBackend) {
  const home = await measureHomeScroll(browser, server);
  const [before, after] = home.heapBytes.map(asMb);
  printTitle('Home with 3,000 entries, a fast wheel through all');
  printRow('late frames', `${(home.late * 100).toFixed(1)} %`, '3 %');
  printRow('longest frame', `${Math.round(home.longestMs)} ms`, '70 ms');
  printRow('cards in the page, at most', String(home.mountedCards), '40');
  printRow('memory of scripts before', before);
  printRow('memory of scripts, back at the top', after);
  printRow('cards drawn anew when a page of 15 comes', String(home.drawnAnew));
}
