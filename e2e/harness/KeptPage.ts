import type { Browser, BrowserContext, Disposable, Page } from '@playwright/test';

/** In ms. */
const PATIENCE = 5000;

/**
 * The page that the journeys of one worker share, emptied after each: its browser knows the app's scripts
 * already, which is half of a start.
 */
export class KeptPage {
  private page?: Page;
  private scripts: Disposable[] = [];

  async take(browser: Browser) {
    this.page ??= await this.open(browser);
    return this.page.context();
  }

  private async open(browser: Browser) {
    const page = await (await browser.newContext()).newPage();
    const addInitScript = page.addInitScript.bind(page);
    page.addInitScript = async (...script: Parameters<Page['addInitScript']>) => {
      const added = await addInitScript(...script);
      this.scripts.push(added);
      return added;
    };
    return page;
  }

  /** Leaves nothing of a journey but the browser's cache of files. */
  async empty(context: BrowserContext, origin: string) {
    try {
      await this.clear(context, origin);
    } catch {
      // The app was on its way to another page of its own: the next journey gets a new one.
      this.page = undefined;
      this.scripts = [];
      await context.close();
    }
  }

  private async clear(context: BrowserContext, origin: string) {
    const [page, ...others] = context.pages();
    await Promise.all(others.map(other => other.close()));
    // Of its own listeners the page itself has need.
    for (const event of ['console', 'pageerror']) page.removeAllListeners(event);
    await Promise.all(this.scripts.splice(0).map(script => script.dispose()));
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await context.setOffline(false);
    await page.emulateMedia({ forcedColors: null, media: null });
    // In place of the app, and with nothing before it: a step back that the app has just begun leads nowhere.
    const tools = await context.newCDPSession(page);
    await tools.send('Page.resetNavigationHistory');
    // A journey that one app leaves out may never have opened it.
    if (page.url() !== 'about:blank') {
      await page.evaluate(() => {
        // It belongs to the tab, and no tool empties it: learners' pages keep their place in it.
        sessionStorage.clear();
        location.replace('about:blank');
      });
      await page.waitForURL('about:blank', { timeout: PATIENCE });
    }
    for (const site of [origin, origin.replace('localhost', '127.0.0.1')]) {
      await tools.send('Storage.clearDataForOrigin', { origin: site, storageTypes: 'all' });
    }
    await tools.detach();
    await context.clearCookies();
    await context.clearPermissions();
  }
}
