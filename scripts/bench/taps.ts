import { setTimeout } from 'node:timers/promises';
import type { Browser, Locator, Page } from '@playwright/test';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { median } from './median.ts';
import { slowDown, type SlowProfile } from './measureStart.ts';

/** What is pressed, and what can be used then. Without a name it only leads to the next. */
type Tap = [name: string, press: (page: Page) => Promise<unknown>, target: (page: Page) => Locator];

const button = (name: string | RegExp) => (page: Page) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).last();
const seen = (page: Page, name: string | RegExp) =>
  page.getByTestId(name).filter({ visible: true });
const id = (name: string | RegExp) => (page: Page) => seen(page, name).last();
const firstId = (name: string) => (page: Page) => seen(page, name).first();
const heading = (name: string) => (page: Page) => page.getByRole('heading', { name }).last();
const card = (name: string) => (page: Page) =>
  page.getByTestId('feed-list').getByRole('button', { name });
const first = (name: string) => (page: Page) =>
  page.getByTestId('feed-list').getByRole('button').first().and(card(name)(page));
const click = (target: (page: Page) => Locator) => (page: Page) => target(page).click();

const DRAFT = 'Stocktaking, a first idea';
const NEWEST = 'Packing the demo kayak';
const canoes = card('Lifting canoes safely');
const home: Tap = ['', click(button('My feed')), id('feed-list')];
const create = (what: string, target: Tap[2]): Tap[] => [
  ['', click(button('Create')), button(what)],
  ['', click(button(what)), target],
];
const writeQuestion: Tap[] = [
  ['', click(id('QuestionButtons-open-ended-btn')), id('QuestionSticker-input')],
  ['', page => id('QuestionSticker-input')(page).fill('What comes first?'), id(/-continue-btn$/)],
];

/** One after the other, as somebody presses them who opens the web app for the first time. */
export const taps: Tap[] = [
  ['', click(button('Sign in')), id('password-button')],
  ['', page => id('email-button')(page).fill('ana@acme.test'), id('password-button')],
  ['', page => id('password-button')(page).fill('canoe-lift-7'), id('password-button')],
  ['Sign in', page => page.keyboard.press('Enter'), card(NEWEST)],
  ['', click(button('Search')), page => page.getByRole('textbox', { name: 'Search' })],
  ['Search', page => page.keyboard.type('canoe'), first('Lifting canoes safely')],
  ['End the search', click(button('Cancel')), card(NEWEST)],
  ['Open a vesk', click(canoes), firstId('stats-overview')],
  ['Open its statistics', click(id('stats-overview')), firstId('stats-value')],
  // A hint of the first visit lies over all.
  ['', page => page.reload(), id('feed-list')],
  ['Open a draft', click(card(DRAFT)), button('Add: Question')],
  ['Open its question', click(button('Add: Question')), id('QuestionButtons-open-ended-btn')],
  ...writeQuestion,
  ['Save the question', click(button('Save')), heading('Edit vesk')],
  home,
  ...create('New vesk', button('Let’s start')),
  ['Begin a vesk', click(button('Let’s start')), heading('What’s your story?')],
  ['', click(button(/^Skip/)), id('QuestionButtons-open-ended-btn')],
  ...writeQuestion,
  ['Make it with a question', click(id(/-continue-btn$/)), id('SummaryNotes-continue-btn')],
  ['Finish it', click(button(/^Skip/)), heading('Vesk created')],
  ['Back to my feed', click(id('VeskCreated-continue-btn')), id('feed-list')],
  ...create('New playlist', button('Let’s start')),
  ['Choose vesks for a playlist', click(button('Let’s start')), id('select-vesk-item')],
  ['', click(id('select-vesk-item')), id('vesk-selected')],
  ['', click(id('continue-from-add-vesks')), id('organize-vesk')],
  [
    'Make the playlist',
    click(id('continue-from-organize-playlist-button')),
    heading('Playlist created'),
  ],
  home,
  ...create('New quiz', id('name-your-quiz-input')),
  ['', page => id('name-your-quiz-input')(page).fill('Stoves'), id('name-your-quiz-input')],
  ['', click(id('name-your-quiz-continue-button')), button(/^Skip/)],
  ['Make a quiz', click(button(/^Skip/)), id('QuestionButtons-open-ended-btn')],
  ...writeQuestion,
  ['Add a question to it', click(id(/-continue-btn$/)), id('quiz-question')],
];

const LOOK_MS = 20;
const PATIENCE_MS = 120_000;

interface Notes {
  /** A press counts from when it arrives: Playwright first waits for what still moves. */
  pressedAt: number;
  drawnAt: (element: Node) => number;
}

/** Runs in the page, which is too busy after a press to be asked all the time. */
function takeNotes() {
  const page = window as unknown as Notes;
  for (const type of ['pointerdown', 'keydown', 'input']) {
    window.addEventListener(type, () => (page.pressedAt = Date.now()), true);
  }
  const times = new WeakMap<Node, number>();
  new MutationObserver(changes => {
    const now = Date.now();
    for (const { addedNodes } of changes) addedNodes.forEach(node => times.set(node, now));
  }).observe(document, { childList: true, subtree: true });
  page.drawnAt = element => {
    let node: Node | null = element;
    while (node && !times.has(node)) node = node.parentNode;
    return node ? times.get(node)! : 0;
  };
}

/** Playwright's own way to wait looks less and less often, in the end twice a second. */
async function untilSeen(target: Locator) {
  const end = Date.now() + PATIENCE_MS;
  while (!(await target.isVisible())) {
    if (Date.now() > end) throw new Error(`${target} didn't come.`);
    await setTimeout(LOOK_MS);
  }
}

const isReport = (path: string) => /events|crm/.test(path);

/** ms and requests of each tap, medians; and how many requests all of them made. */
export async function measureTaps(
  browser: Browser,
  server: LocalBackend,
  slow: SlowProfile,
  runs = 3,
) {
  const figures = new Map<string, { ms: number[]; requests: number[] }>();
  const totals = { requests: [] as number[], reports: [] as number[] };
  for (let run = 0; run < runs; run++) {
    await server.reset('demo');
    await server.changeState({ vesks: { 326: { created_at: new Date().toISOString() } } });
    const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
    const page = await context.newPage();
    await page.addInitScript(takeNotes);
    await slowDown(await context.newCDPSession(page), slow);
    await page.goto(server.url);
    for (const [name, press, target] of taps) {
      const before = (await server.requests()).length;
      await press(page);
      await untilSeen(target(page));
      const seenAt = Date.now();
      const { pressedAt, drawnAt } = await target(page).evaluate(element => {
        const notes = window as unknown as Notes;
        return { pressedAt: notes.pressedAt, drawnAt: notes.drawnAt(element) };
      });
      // What was there already has only come to light.
      const ms = (drawnAt > pressedAt ? drawnAt : seenAt) - pressedAt;
      // Until what the tap has left to do is done.
      if (name) await page.waitForTimeout(2500);
      const kept = figures.get(name) ?? { ms: [], requests: [] };
      kept.ms.push(ms);
      kept.requests.push((await server.requests()).length - before);
      figures.set(name, kept);
    }
    const paths = (await server.requests()).map(({ path }) => path);
    totals.requests.push(paths.length);
    totals.reports.push(paths.filter(isReport).length);
    await context.close();
  }
  figures.delete('');
  return {
    taps: [...figures].map(([name, { ms, requests }]) => ({
      name,
      ms: median(ms),
      requests: median(requests),
    })),
    requests: median(totals.requests),
    reports: median(totals.reports),
  };
}
