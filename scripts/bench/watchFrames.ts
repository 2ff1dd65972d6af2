import type { Page } from '@playwright/test';

/** A display period is 16.7 ms. */
const LATE_MS = 17.5;

export interface FramesWatched {
  /** Share of the frames, from 0 to 1. */
  late: number;
  longestMs: number;
  /** The most nodes that matched the selector at any time. */
  nodes: number;
}

/** The length of each frame during something, and how many nodes of a kind stood in the page. */
export async function watchFrames(
  page: Page,
  selector: string,
  during: () => Promise<unknown>,
): Promise<FramesWatched> {
  await page.evaluate(counted => {
    const watch = { frames: [] as number[], nodes: 0, isOver: false };
    let last = performance.now();
    const look = (now: number) => {
      watch.frames.push(now - last);
      last = now;
      watch.nodes = Math.max(watch.nodes, document.querySelectorAll(counted).length);
      if (!watch.isOver) requestAnimationFrame(look);
    };
    Object.assign(window, { watch });
    requestAnimationFrame(look);
  }, selector);
  await during();
  const { frames, nodes } = await page.evaluate(() => {
    const { watch } = window as unknown as {
      watch: { frames: number[]; nodes: number; isOver: boolean };
    };
    watch.isOver = true;
    return watch;
  });
  return {
    late: frames.filter(ms => ms > LATE_MS).length / frames.length,
    longestMs: Math.max(...frames),
    nodes,
  };
}
