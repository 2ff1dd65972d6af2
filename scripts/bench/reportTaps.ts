import type { Browser } from '@playwright/test';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { slow } from './measureStart.ts';
import { asSeconds, printRow, printTitle } from './printRow.ts';
import { measureTaps } from './taps.ts';

/** From a press to what can be used then, on a slow line and processor, with the requests that it makes. */
export async function reportTaps(browser: Browser, server: LocalBackend) {
  const { taps, requests, reports } = await measureTaps(browser, server, slow);
  printTitle('Web app, slow: from a press to its screen');
  for (const tap of taps) printRow(`${tap.name} (${tap.requests} requests)`, asSeconds(tap.ms));
  printRow('requests in all, reports among them', `${requests}, ${reports}`);
}
