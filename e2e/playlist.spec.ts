import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

const cards = (page: Page) => page.getByTestId('select-vesk-item').filter({ visible: true });
const chosen = (page: Page) => page.getByTestId('vesk-selected').filter({ visible: true });
/** While its screen slides in, the list may yet draw its cards anew: the press goes to one that is gone. */
const chooseCard = (page: Page, index: number) =>
  expect(async () => {
    if ((await chosen(page).count()) <= index)
      await cards(page).nth(index).click({ timeout: 2000 });
    await expect(chosen(page)).toHaveCount(index + 1, { timeout: 2000 });
  }).toPass();
const rows = (page: Page) => page.getByTestId('organize-vesk');
/** Below its name a row may say what is wrong. */
const rowNames = async (page: Page) =>
  (await rows(page).allInnerTexts()).map(text => text.split('\n')[0]);
const goOn = (page: Page) => page.getByTestId('continue-from-add-vesks');
const finish = (page: Page) => page.getByTestId('continue-from-organize-playlist-button');
const created = (page: Page) => page.getByRole('heading', { name: 'Playlist created' });
const hub = (page: Page) => page.getByRole('heading', { name: 'Edit playlist' });
const home = (page: Page) => page.getByTestId('home');
const serverFailed = (page: Page) => page.getByTestId('toasts').getByText('It’s our server').last();

interface Playlist {
  subject: string;
  linked_cover_url: string | null;
  is_public: boolean;
  is_linear: boolean;
  vesk_shares: { vesk: number; subject: string; order: number }[];
}

const playlists = async (backend: LocalBackend) =>
  Object.values((await backend.state()).playlists) as unknown as Playlist[];
const newest = async (backend: LocalBackend) => (await playlists(backend)).at(-1)!;
const names = async (backend: LocalBackend) =>
  (await newest(backend)).vesk_shares.map(({ subject }) => subject);

/** As far as the screen on which the chosen vesks are put in order. */
async function choose(app: AppPage, page: Page, count: number) {
  await app.signIn('ana@acme.test', { action: 'createPlaylist' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  for (let index = 0; index < count; index += 1) await chooseCard(page, index);
  await expect(chosen(page)).toHaveCount(count);
  await goOn(page).click();
  await expect(rows(page)).toHaveCount(count);
}

/** Drags a vesk by its handle, `steps` places down. */
async function drag(page: Page, index: number, steps: number) {
  const handles = page.getByTestId('drag-handle');
  // Once the screen has stopped.
  await handles.nth(index).hover();
  const handle = (await handles.nth(index).boundingBox())!;
  const [first, second] = [
    await rows(page).nth(0).boundingBox(),
    await rows(page).nth(1).boundingBox(),
  ];
  const [x, y] = [handle.x + handle.width / 2, handle.y + handle.height / 2];
  await page.mouse.down();
  await page.waitForTimeout(100);
  await page.mouse.move(x, y + steps * (second!.y - first!.y) + 10, { steps: 12 });
  await page.waitForTimeout(100);
  await page.mouse.up();
  await page.waitForTimeout(400); // The vesk glides into its place.
}

test('three vesks become a playlist, which gets a name, a cover and is public', async ({
  app,
  backend,
  page,
}) => {
  await choose(app, page, 3);
  await expect(rows(page).nth(2)).toContainText('couldn’t be processed');
  const before = await rowNames(page);
  const after = [before[1], before[2], before[0]];
  const order = () => rowNames(page);
  await drag(page, 0, 2);
  await expect.poll(order).toEqual(after);
  await page.getByRole('switch', { name: 'Watch in this order' }).click();
  await finish(page).click();

  await expect(created(page)).toBeVisible();
  expect(await names(backend)).toEqual(after);
  expect(await newest(backend)).toMatchObject({ is_linear: false, is_public: false });

  const name = page.getByTestId('playlist-input-name');
  await expect(name).toHaveValue(/^Playlist of \w+ \d+$/);
  await name.click();
  await name.pressSequentially('First days');
  await expect.poll(async () => (await newest(backend)).subject).toBe('First days');
  await page.getByTestId('change-playlist-cover-button').click();
  await page.getByTestId('select-cover-photo-image').nth(1).click();
  await page.getByTestId('choose-cover-button').click();
  await expect
    .poll(async () => (await newest(backend)).linked_cover_url)
    .toMatch(/\/files\/media\/[\w-]+\.jpe?g$/);
  // Its place had the first vesks.
  await expect(page.getByTestId('playlist-vesk').filter({ visible: true })).toHaveCount(0);

  await page.getByTestId('playlist-settings').click();
  await page.getByRole('switch', { name: 'Public playlist' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect.poll(async () => (await newest(backend)).is_public).toBe(true);

  await page.getByRole('button', { name: 'Edit playlist' }).click();
  await expect(hub(page)).toBeVisible();
  await expect(page.getByTestId('name-input')).toHaveValue('First days');
});

test('a playlist of the feed gets another name, order and vesk', async ({ app, backend, page }) => {
  await app.signIn('ana@acme.test');
  await page.getByTestId('select-playlist-item').first().getByRole('button').first().click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await expect(hub(page)).toBeVisible();

  await page.getByTestId('name-input').fill('First weeks');
  await page.getByTestId('name-input-accept').click();
  await page.getByRole('button', { name: 'Vesks and order' }).click();
  const before = await rowNames(page);
  // The keyboard moves vesks as well.
  await page.getByTestId('drag-handle').nth(1).press('ArrowUp');
  await page.getByRole('button', { name: 'Add vesks' }).click();
  await cards(page).first().click();
  await goOn(page).click();
  await expect(rows(page)).toHaveCount(before.length + 1);
  await finish(page).click();
  await expect(hub(page)).toBeVisible();

  const saved = async () =>
    (await playlists(backend)).find(({ subject }) => subject === 'First weeks')?.vesk_shares;
  await expect.poll(async () => (await saved())?.length).toBe(before.length + 1);
  expect((await saved())?.slice(0, 2).map(({ subject }) => subject)).toEqual([
    before[1],
    before[0],
  ]);
  await page.getByRole('button', { name: 'Home' }).filter({ visible: true }).click();
  await expect(page.getByRole('button', { name: /^First weeks/ })).toBeVisible();
});

test('what can’t be saved is not lost, and not shown as saved', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await choose(app, page, 2);
  await backend.rule({ method: 'POST', path: '/api/playlists/', status: 500, times: 1 });
  await finish(page).click();
  await expect(page.getByRole('heading', { name: 'The playlist isn’t saved yet' })).toBeVisible();
  await expect(created(page)).toBeHidden();
  await expect(serverFailed(page)).toBeHidden();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(created(page)).toBeVisible();
  expect((await newest(backend)).vesk_shares).toHaveLength(2);

  await backend.rule({ method: 'PATCH', path: '/api/playlists/*/', status: 500, times: 1 });
  await page.getByTestId('playlist-settings').click();
  const isPublic = page.getByRole('switch', { name: 'Public playlist' });
  await isPublic.click();
  await page.getByRole('button', { name: 'Done' }).click();
  const refused = page.getByTestId('refused-saves');
  await expect(refused).toContainText('isn’t saved yet: settings');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(async () => (await newest(backend)).is_public).toBe(true);
  await expect(refused).toBeHidden();

  // A reload asks, and another try is offered wherever one is.
  await backend.rule({ method: 'PATCH', path: '/api/playlists/*/', status: 500, times: 1 });
  await page.getByTestId('playlist-input-name').fill('Quick');
  await expect(refused).toContainText('“Quick” isn’t saved yet: new name');
  const question = page.waitForEvent('dialog');
  void page.evaluate(() => location.reload()).catch(() => undefined);
  await (await question).dismiss();
  await page.getByRole('button', { name: 'Back to my feed' }).click();
  await expect(home(page)).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(async () => (await newest(backend)).subject).toBe('Quick');
});

test('vesks are taken out, and with the last one the playlist', async ({ app, backend, page }) => {
  await choose(app, page, 3);
  const trash = page.getByTestId('delete-btn').last();
  await trash.click();
  await page.getByRole('checkbox').first().click();
  await page.getByRole('button', { name: 'Remove', exact: true }).click();
  await expect(rows(page)).toHaveCount(2);
  await finish(page).click();
  await expect(created(page)).toBeVisible();

  await page.getByRole('button', { name: 'Edit playlist' }).click();
  await page.getByRole('button', { name: 'Vesks and order' }).click();
  await trash.click();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  const remove = page.getByRole('button', { name: 'Delete playlist' });
  await remove.click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(rows(page)).toHaveCount(2);
  const { length: count } = Object.keys((await backend.state()).playlists);
  await remove.click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(home(page)).toBeVisible();
  await expect
    .poll(async () => Object.keys((await backend.state()).playlists).length)
    .toBe(count - 1);
});

test('a search finds vesks by name, and the choice outlives it', async ({ app, backend, page }) => {
  await app.signIn('ana@acme.test', { action: 'createPlaylist' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await chooseCard(page, 0);
  await page.getByRole('button', { name: 'Search', exact: true }).last().click();
  await page.getByRole('textbox', { name: 'Search' }).last().pressSequentially('weather');
  await expect(cards(page)).toHaveCount(1);
  const searches = (await backend.requests('GET', '/api/vesks/')).filter(
    ({ query }) => (query as { search?: string }).search,
  );
  expect(searches).toHaveLength(1);
  await cards(page).first().click();
  await page.getByRole('button', { name: 'Cancel' }).last().click();
  await expect(chosen(page)).toHaveCount(2);
});

test('a new playlist begins with all vesks, whatever was searched for the last one', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'createPlaylist' });
  // They come while the steps are explained.
  await expect
    .poll(async () => (await backend.requests('GET', '/api/vesks/')).map(({ query }) => query))
    .toContainEqual(expect.objectContaining({ page_size: '15' }));
  const begin = () => page.getByRole('button', { name: 'Let’s start' }).last().click();
  await begin();
  await page.getByRole('button', { name: 'Search', exact: true }).last().click();
  await page.getByRole('textbox', { name: 'Search' }).last().pressSequentially('weather');
  await expect(cards(page)).toHaveCount(1);
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Let’s start' })).toBeVisible();
  await page.goBack();
  await expect(home(page)).toBeVisible();
  await page.getByRole('button', { name: 'Create', exact: true }).last().click();
  await page.getByRole('button', { name: 'New playlist' }).click();
  await begin();
  await expect(cards(page).nth(1)).toBeVisible();
});

test('a new playlist edited from its preview leaves its creation behind', async ({
  app,
  backend,
  page,
}) => {
  await choose(app, page, 2);
  await finish(page).click();
  await expect(created(page)).toBeVisible();
  await page.getByTestId('preview-button').click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await expect(hub(page)).toBeVisible();
  await page.goBack();
  await expect(home(page)).toBeVisible();
  expect(await backend.requests('POST', '/api/playlists/')).toHaveLength(1);
});

test('an empty playlist is filled from its hub, to which its preview leads back', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: 'Search', exact: true }).last().click();
  await page.getByRole('textbox', { name: 'Search' }).last().fill('Ideas for autumn');
  await page.getByTestId('feed-list').getByRole('button', { name: 'Ideas for autumn' }).click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await page.getByText('Vesks and order').click();
  await chooseCard(page, 0);
  await goOn(page).click();
  await expect(rows(page)).toHaveCount(1);
  await finish(page).click();
  await expect(hub(page)).toBeVisible();
  const stored = async () =>
    (await playlists(backend)).find(({ subject }) => subject === 'Ideas for autumn');
  await expect.poll(async () => (await stored())?.vesk_shares.length).toBe(1);

  await page.getByTestId('preview-button').filter({ visible: true }).click();
  await expect(page.locator('iframe[src*="/playlists/"]').last()).toBeVisible();
  await page.goBack();
  await expect(hub(page)).toBeVisible();
});

test('vesks that were chosen outlive the end of a phone’s app', async ({
  app,
  backend,
  os,
  page,
}) => {
  test.skip(os === 'web', 'phones end apps unasked');
  await choose(app, page, 2);
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await app.open();
  const unfinished = page.getByTestId('refused-saves');
  await expect(unfinished).toContainText('isn’t saved yet: new playlist');
  await unfinished.getByRole('button', { name: 'Continue' }).click();
  await expect(chosen(page)).toHaveCount(2);
  await goOn(page).click();
  await finish(page).click();
  await expect.poll(async () => (await newest(backend)).vesk_shares).toHaveLength(2);
});
