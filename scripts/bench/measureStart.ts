import { setTimeout } from 'node:timers/promises';
import type { Browser, CDPSession } from '@playwright/test';

/** Until what a start leaves to do is done. */
const REST_MS = 1500;
const LOOK_MS = 20;
const PATIENCE_MS = 60_000;

export interface StartFigures {
  usableMs: number;
  firstPaintMs: number;
  scriptBytes: number;
  scriptBytesSent: number;
  requests: number;
  heapBytes: number;
}

export interface SlowProfile {
  /** So many times slower. */
  cpu: number;
  bytesPerSecond: number;
  latencyMs: number;
}

export const slow: SlowProfile = { cpu: 4, bytesPerSecond: 8_100_000 / 8, latencyMs: 165 };

export async function slowDown(tools: CDPSession, profile: SlowProfile) {
  await tools.send('Emulation.setCPUThrottlingRate', { rate: profile.cpu });
  await tools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: profile.latencyMs,
    downloadThroughput: profile.bytesPerSecond,
    uploadThroughput: profile.bytesPerSecond,
  });
}

export interface Start {
  /** Asked for each visit: a token in it is good for one. */
  address: () => Promise<string> | string;
  /** What the visitor waits for: the first such element that can really be clicked. */
  target: string;
  slow?: SlowProfile;
  /** With the files that an earlier visit has left in the browser. */
  isSecondVisit?: boolean;
}

/** Runs in the page: notes when the target can really be clicked. */
function watchForTarget(target: string) {
  const page = window as unknown as { usableAt?: number };
  const look = () => {
    const element = document.querySelector(target);
    if (element) {
      const { x, y, width, height } = element.getBoundingClientRect();
      const hit = width > 0 && document.elementFromPoint(x + width / 2, y + height / 2);
      if (hit && element.contains(hit)) {
        requestAnimationFrame(now => (page.usableAt = now));
        return;
      }
    }
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/** Runs in the page. */
function readFigures() {
  const usableMs = (window as unknown as { usableAt: number }).usableAt;
  const entries = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  const before = entries.filter(entry => entry.responseEnd <= usableMs);
  const scripts = before.filter(entry => entry.name.endsWith('.js'));
  const sum = (size: 'decodedBodySize' | 'encodedBodySize') =>
    scripts.reduce((total, entry) => total + entry[size], 0);
  return {
    usableMs,
    firstPaintMs: performance.getEntriesByName('first-paint')[0].startTime,
    scriptBytes: sum('decodedBodySize'),
    scriptBytesSent: sum('encodedBodySize'),
    // The page itself is no resource of its own.
    requests: before.length + 1,
  };
}

/** One start in a browser profile of its own. */
export async function measureStart(
  browser: Browser,
  { address, target, slow, isSecondVisit }: Start,
): Promise<StartFigures> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  // Brotli would be smaller; the budget counts gzip.
  await context.setExtraHTTPHeaders({ 'accept-encoding': 'gzip' });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  // Compiled functions ask for this helper, which the page does not have.
  await page.addInitScript('globalThis.__name = value => value');
  await page.addInitScript(watchForTarget, target);
  const visit = async (url: string) => {
    await page.goto(url);
    // Playwright's own way to wait is a script that is compiled in the middle of the start.
    const expression = "'usableAt' in window";
    const end = Date.now() + PATIENCE_MS;
    while (!(await tools.send('Runtime.evaluate', { expression })).result.value) {
      if (Date.now() > end) throw new Error(`${target} can't be clicked at ${url}.`);
      await setTimeout(LOOK_MS);
    }
  };
  const url = await address();
  if (isSecondVisit) {
    await visit(url);
    await page.waitForTimeout(REST_MS);
  }
  await tools.send('Network.enable');
  await tools.send('Network.setCacheDisabled', { cacheDisabled: !isSecondVisit });
  if (slow) await slowDown(tools, slow);
  // Whoever was signed in by the first address still is.
  await visit(isSecondVisit ? url.split('?')[0] : url);
  const figures = await page.evaluate(readFigures);
  await page.waitForTimeout(slow ? 0 : REST_MS);
  await tools.send('HeapProfiler.collectGarbage');
  await tools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await tools.send('Runtime.getHeapUsage');
  await context.close();
  return { ...figures, heapBytes: usedSize };
}
