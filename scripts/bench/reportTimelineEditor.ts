import type { Browser } from '@playwright/test';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { asMb, asSeconds, printRow, printTitle } from './printRow.ts';
import { measureTimelineEditor } from './timelineEditor.ts';

export async function reportTimelineEditor(browser: Browser, server: LocalBackend) {
  const { openMs, playing, rest, drag, keys, memory } = await measureTimelineEditor(
    browser,
    server,
  );
  const inMs = (ms: number) => `${Math.round(ms)} ms`;
  const inPercent = (share: number) => `${(share * 100).toFixed(1)} %`;
  printTitle('Timeline editor');
  printRow('a video of 50 items is there', asSeconds(openMs), '1.5 s');
  printRow('playing 3 films, 10 texts: main thread works', inPercent(playing), '15 %');
  printRow('2,000 clips at rest: late frames', inPercent(rest.late));
  printRow('longest frame', inMs(rest.longestMs));
  printRow('a clip through them: late frames beyond that', inPercent(drag.late - rest.late), '3 %');
  printRow('longest frame', inMs(drag.longestMs), '50 ms');
  printRow('clips in the page, at most', String(drag.nodes));
  printRow('key to frame with 2,000 items: split', inMs(keys.split), '50 ms');
  printRow('undo', inMs(keys.undo), '50 ms');
  printRow('delete', inMs(keys.remove), '50 ms');
  printRow('memory of scripts after two videos', asMb(memory[0]));
  printRow('after ten', asMb(memory[1]), 'the same');
}
