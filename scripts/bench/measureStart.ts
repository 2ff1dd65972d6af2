import type { Browser } from '@playwright/test';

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

/** Runs in the page: notes when the first button can really be clicked. */
function watchForButton() {
  const page = window as unknown as { usableAt?: number };
  const look = () => {
    const button = document.querySelector('#root button, #root [role=button]');
    if (button) {
      const { x, y, width, height } = button.getBoundingClientRect();
      const hit = width > 0 && document.elementFromPoint(x + width / 2, y + height / 2);
      if (hit && button.contains(hit)) {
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
  const scripts = before.filter(entry => entry.initiatorType === 'script');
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

/** One cold start in a browser profile of its own. */
export async function measureStart(
  browser: Browser,
  url: string,
  slow?: SlowProfile,
): Promise<StartFigures> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  // Brotli would be smaller; the budget counts gzip.
  await context.setExtraHTTPHeaders({ 'accept-encoding': 'gzip' });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Network.enable');
  await tools.send('Network.setCacheDisabled', { cacheDisabled: true });
  if (slow) {
    await tools.send('Emulation.setCPUThrottlingRate', { rate: slow.cpu });
    await tools.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: slow.latencyMs,
      downloadThroughput: slow.bytesPerSecond,
      uploadThroughput: slow.bytesPerSecond,
    });
  }
  // Compiled functions ask for this helper, which the page does not have.
  await page.addInitScript('globalThis.__name = value => value');
  await page.addInitScript(watchForButton);
  await page.goto(url);
  await page.waitForFunction(() => 'usableAt' in window, undefined, { timeout: 60_000 });
  const figures = await page.evaluate(readFigures);
  await page.waitForTimeout(slow ? 0 : 1500);
  await tools.send('HeapProfiler.collectGarbage');
  await tools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await tools.send('Runtime.getHeapUsage');
  await context.close();
  return { ...figures, heapBytes: usedSize };
}
