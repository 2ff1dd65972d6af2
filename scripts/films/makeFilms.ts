import { mkdirSync, statSync } from 'node:fs';
import { chromium } from '@playwright/test';
import type { Page } from '@playwright/test';
import { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { buildWeb } from '../buildWeb.ts';
import { chromiumArguments, chromiumInPlace } from '../chromium.ts';
import { drawFilm, drawTipFilm } from './drawFilm.ts';
import { Recorder } from './Recorder.ts';
import { drawTip, tips } from './tips.ts';

const folder = 'backend/media/films';
const PAGE = { width: 390, height: 694 };
const FILM = { width: 540, height: 960 };

interface Stage {
  page: Page;
  recorder: Recorder;
  server: LocalBackend;
}

const openVesk = (page: Page) =>
  page.getByTestId('feed-list').getByRole('button', { name: 'Lifting canoes safely' }).click();

/** What explains the app, each film by the way through it that it shows. */
const films: Record<string, (stage: Stage) => Promise<void>> = {
  /** What learners get. */
  async vesk({ page, recorder, server }) {
    await server.changeState({ vesks: { 301: { sharing_mode: 'anyone' } } });
    await page.goto(`${server.url.replace('localhost', '127.0.0.1')}/vesks/200025`);
    const next = page.locator('#next');
    await recorder.press(page.locator('.start'));
    await recorder.press(next);
    await recorder.press(page.locator('.choice').first());
    await recorder.press(next);
    await recorder.press(next);
    await recorder.press(next);
    await recorder.take();
  },

  async explore({ page, recorder }) {
    await page.getByRole('tab', { name: 'explore' }).click();
    const idea = page.getByRole('button', { name: 'Lift with your legs' });
    await idea.waitFor();
    await recorder.press(idea);
    const make = page.getByRole('button', { name: 'Make it your own' });
    await page.frameLocator('iframe').first().locator('video').waitFor();
    await recorder.press(make);
    await make.waitFor({ state: 'detached' });
    await recorder.press(page.getByRole('button', { name: 'Continue' }));
    await recorder.take();
  },

  async statistics({ page, recorder }) {
    await openVesk(page);
    await recorder.press(page.getByTestId('stats-views'));
    const hint = page.getByTestId('tooltip-background');
    await hint.click();
    await hint.waitFor({ state: 'detached' });
    await recorder.press(page.getByTestId('stats-tab-answers'));
    await recorder.press(page.getByTestId('stats-tab-comments'));
    await recorder.take();
  },

  async share({ page, recorder }) {
    await openVesk(page);
    await recorder.press(page.getByTestId('change-share-button'));
    await recorder.press(page.getByRole('radio', { name: /^Anyone with the link/ }));
    await recorder.press(page.getByRole('dialog').getByRole('button', { name: 'Back' }));
    await recorder.press(page.getByRole('button', { name: 'Share', exact: true }));
    await recorder.take();
  },

  async playlist({ page, recorder }) {
    await page.getByRole('button', { name: 'Create', exact: true }).last().click();
    await page.getByRole('button', { name: 'New playlist' }).click();
    await page.getByRole('button', { name: 'Let’s start' }).click();
    const cards = page.getByTestId('select-vesk-item').filter({ visible: true });
    await cards.first().waitFor();
    for (const index of [4, 5, 3]) await recorder.press(cards.nth(index));
    await recorder.press(page.getByTestId('continue-from-add-vesks'));
    await recorder.press(page.getByTestId('continue-from-organize-playlist-button'));
    await recorder.take();
  },

  /** As learners take it. */
  async quiz({ page, recorder, server }) {
    await server.changeState({ playlists: { 412: { sharing_mode: 'anyone' } } });
    await page.goto(`${server.url.replace('localhost', '127.0.0.1')}/quiz/412`);
    const next = page.locator('#next');
    await recorder.press(next);
    await recorder.press(page.locator('.choice').first());
    await recorder.press(next);
    await recorder.press(next);
    await recorder.take();
  },

  /** How a presentation becomes a story. */
  async slides({ page, recorder, server }) {
    await page.getByRole('button', { name: 'Create', exact: true }).last().click();
    await page.getByRole('button', { name: 'New vesk' }).click();
    await page.getByRole('button', { name: 'Let’s start' }).click();
    await recorder.press(page.getByTestId('createIntroButtons-import-btn'));
    const slides = page.getByTestId('ImportMediaMenu-google-slides-btn');
    await recorder.press(slides);
    // This very film stands open there.
    await page.getByRole('button', { name: 'Close' }).click();
    const field = page.getByRole('textbox').last();
    await recorder.press(field);
    await field.fill(
      `<iframe src="${server.url}/slides/1/embed" frameborder="0" width="960" height="569" allowfullscreen="true"></iframe>`,
    );
    await recorder.press(page.getByTestId('GoogleSlides-continue-button'));
    await recorder.take();
  },
};

const asked = process.argv.slice(2);
const isAsked = (name: string) => asked.length === 0 || asked.includes(name);
const pathOf = (name: string) => `${folder}/${name}.webm`;
const tell = (path: string) => console.log(`${path}: ${Math.round(statSync(path).size / 1024)} KB`);

for (const tip of tips.filter(isAsked)) {
  await drawTipFilm(moment => drawTip(tip, moment), FILM, pathOf(tip));
  tell(pathOf(tip));
}
await buildWeb();
mkdirSync(folder, { recursive: true });
const server = await LocalBackend.start();
const browser = await chromium.launch({
  executablePath: chromiumInPlace(),
  args: chromiumArguments,
});
try {
  for (const [name, walk] of Object.entries(films)) {
    if (!isAsked(name)) continue;
    await server.reset('demo');
    const context = await browser.newContext({
      viewport: PAGE,
      deviceScaleFactor: FILM.width / PAGE.width,
      reducedMotion: 'reduce',
    });
    const page = await context.newPage();
    // The tool that runs this file names functions with a helper that pages don't have.
    await page.addInitScript('globalThis.__name = value => value');
    // Neither these very films nor a question is to stand in the way.
    await page.addInitScript(() => {
      if (window !== window.top) return;
      localStorage.setItem('phone:exploreTutorialWatched', 'true');
      localStorage.setItem('phone:mobileStatsIntroVideoWatched', 'true');
      localStorage.setItem('phone:is-notification-permissions-modal-shown', '1');
    });
    await page.goto(`${server.url}/phone/app?os=ios&token=${await server.signIn('ana@acme.test')}`);
    await page.getByTestId('feed-list').waitFor();
    const recorder = new Recorder(page);
    await walk({ page, recorder, server });
    await drawFilm(recorder.stills, PAGE, FILM, pathOf(name));
    tell(pathOf(name));
    await context.close();
  }
} finally {
  await browser.close();
  server.stop();
}
