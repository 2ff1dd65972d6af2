import type { Browser, BrowserContext, Disposable, Page } from '@playwright/test';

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
    page.removeAllListeners();
    context.removeAllListeners();
    await Promise.all(this.scripts.splice(0).map(script => script.dispose()));
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await context.setOffline(false);
    await page.goto('about:blank');
    const tools = await context.newCDPSession(page);
    await tools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
    await tools.send('Page.resetNavigationHistory');
    await tools.detach();
    await context.clearCookies();
    await context.clearPermissions();
  }
}
