import type { Browser } from '@playwright/test';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { serveLongFeed } from './longFeed.ts';
import { median } from './median.ts';
import { noteDrawnCards } from './noteDrawnCards.ts';
import { watchFrames } from './watchFrames.ts';

const ENTRIES = 3000;
const PAGE = 15;
const PASSES = 3;
/** Pixels per second. */
const SPEED = { wheel: 12_000, back: 60_000 };

export interface HomeScrollFigures {
  /** Share of the frames, from 0 to 1; the median of the passes, as the next one. */
  late: number;
  longestMs: number;
  /** The most there were at any time. */
  mountedCards: number;
  /** Memory of scripts with the whole list loaded, before and after the passes. */
  heapBytes: [before: number, after: number];
  /** Cards of earlier pages that are drawn again when a page of 15 comes. */
  drawnAnew: number;
}

/** The home of a creator, once all that it asks for is there. */
async function openHome(browser: Browser, server: LocalBackend) {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  const page = await context.newPage();
  let lastRequest = Date.now();
  page.on('request', () => (lastRequest = Date.now()));
  // The tool that runs this file names functions with a helper that pages don't have.
  await page.addInitScript('globalThis.__name = value => value');
  await page.addInitScript(noteDrawnCards);
  await page.goto(`${server.url}/?token=${await server.signIn('ana@acme.test')}`);
  await page.getByTestId('feed-list').waitFor();
  const untilQuiet = async () => {
    while (Date.now() - lastRequest < 2000) await page.waitForTimeout(200);
  };
  await untilQuiet();

  const tools = await context.newCDPSession(page);
  return {
    page,
    untilQuiet,
    /** Down, or up when negative. */
    scroll: (distance: number, speed = SPEED.wheel) =>
      tools.send('Input.synthesizeScrollGesture', {
        x: 800,
        y: 500,
        yDistance: -distance,
        speed,
        gestureSourceType: 'mouse',
      }),
    async heapBytes() {
      for (let round = 0; round < 2; round++) await tools.send('HeapProfiler.collectGarbage');
      return (await tools.send('Runtime.getHeapUsage')).usedSize;
    },
    close: () => context.close(),
  };
}

/** A fast wheel through all entries, and back. */
async function measurePasses(browser: Browser, server: LocalBackend) {
  await serveLongFeed(server, ENTRIES);
  const home = await openHome(browser, server);
  const before = await home.heapBytes();
  const height = await home.page.evaluate(() =>
    Math.max(...Array.from(document.querySelectorAll('*'), element => element.scrollHeight)),
  );
  const passes = [];
  for (let pass = 0; pass < PASSES; pass++) {
    passes.push(await watchFrames(home.page, '[data-testid^=select-]', () => home.scroll(height)));
    await home.scroll(-height, SPEED.back);
  }
  const after = await home.heapBytes();
  await home.close();
  return {
    late: median(passes.map(({ late }) => late)),
    longestMs: median(passes.map(({ longestMs }) => longestMs)),
    mountedCards: Math.max(...passes.map(({ nodes }) => nodes)),
    heapBytes: [before, after] as [number, number],
  };
}

async function countDrawnAnew(browser: Browser, server: LocalBackend) {
  await server.reset('demo');
  const home = await openHome(browser, server);
  await home.page.evaluate(() => {
    (window as unknown as { drawnCards: number[] }).drawnCards.length = 0;
  });
  await home.scroll(1200);
  await home.untilQuiet();
  const drawn = await home.page.evaluate(
    () => (window as unknown as { drawnCards: number[] }).drawnCards,
  );
  await home.close();
  return drawn.filter(index => index < PAGE).length;
}

export const measureHomeScroll = async (
  browser: Browser,
  server: LocalBackend,
): Promise<HomeScrollFigures> => ({
  drawnAnew: await countDrawnAnew(browser, server),
  ...(await measurePasses(browser, server)),
});
