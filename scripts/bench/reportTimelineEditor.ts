import type { Browser } from '@playwright/test';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { asMb, asSeconds, printRow, printTitle } from './printRow.ts';
import { measureTimelineEditor } from './timelineEditor.ts';

export async function reportTimelineEditor(browser: Browser, server: LocalBackend) {
  const { openMs, busy, drag, keys, memory } = await measureTimelineEditor(browser, server);
  const inMs = (ms: number) => `${Math.round(ms)} ms`;
  const inPercent = (share: number) => `${(share * 100).toFixed(1)} %`;
  printTitle('Timeline editor');
  printRow('a video of 50 items is there', asSeconds(openMs), '1.5 s');
  printRow('playing it: main thread busy', inPercent(busy), '15 %');
  printRow('a clip through 2,000 others: late frames', inPercent(drag.late), '3 %');
  printRow('longest frame', inMs(drag.longestMs), '50 ms');
  printRow('clips in the page, at most', String(drag.nodes));
  printRow('key to frame with 2,000 items: split', inMs(keys.split), '50 ms');
  printRow('undo', inMs(keys.undo), '50 ms');
  printRow('delete', inMs(keys.remove), '50 ms');
  printRow('memory of scripts after two videos', asMb(memory[0]));
  printRow('after ten', asMb(memory[1]), 'the same');
}
