import type { Page } from '@playwright/test';
import type { LoggedRequest } from '../backend/dev/RequestLog';
import { expect, test } from './test';

const EVENTS = '/api/events/';
const TRACK = '/api/common_services/crm/track';

const home = (page: Page) => page.getByText('Quillfern Outdoor Supply').first();
/** Once they are answered: before, a request has no body yet. */
const recordsOf = (requests: LoggedRequest[]) =>
  requests.filter(({ path, status }) => [EVENTS, TRACK].includes(path) && status !== null);

test('every record says who, where and when, and none holds a secret', async ({
  app,
  backend,
  page,
}) => {
  const printed: string[] = [];
  page.on('console', message => printed.push(message.text()));
  const token = await backend.signIn('ana@acme.test');
  await app.open({ token });
  await expect(home(page)).toBeVisible();
  await expect.poll(() => backend.requests('POST', TRACK)).not.toHaveLength(0);

  const requests = await backend.requests();
  for (const { body } of recordsOf(requests)) {
    expect(body).toMatchObject({
      app_env: 'staging',
      across_sessions_id: expect.any(String),
      date_utc: expect.any(String),
      event_counter: expect.any(Number),
      vesks_session_id: expect.any(String),
    });
  }
  // Only the bearer itself may carry the token: no address, no record, no sender's address.
  const told = requests.map(request => ({
    ...request,
    headers: { ...request.headers, authorization: undefined },
  }));
  expect(JSON.stringify(told)).not.toContain(token);
  expect(printed.join('\n')).not.toContain(token);
  expect(page.url()).not.toContain(token);
});

test('four facts about the installation outlive a restart, and nothing else', async ({
  app,
  os,
  page,
}) => {
  const key = os === 'web' ? 'appActivity' : 'phone:appActivity';
  const read = async () =>
    JSON.parse((await page.evaluate(name => localStorage.getItem(name), key)) ?? '{}');
  await app.signIn('ana@acme.test');
  await expect(home(page)).toBeVisible();
  const before = await read();
  await page.reload();
  await expect(home(page)).toBeVisible();
  expect(await read()).toEqual(before);
  expect(Object.keys(before).sort()).toEqual([
    'acrossSessionsId',
    'banubaDraftIds',
    'currentFlow',
    'isGoogleSlidesExplainerVisibleInitial',
  ]);
});

/** As when the user looks at another app for a moment. */
async function leaveAndReturn(page: Page) {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate(value => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }
}

test('a lost connection is told to the user at once, and to the server when it is back', async ({
  app,
  backend,
  context,
  os,
  page,
  problems,
}) => {
  problems.expect(/net::ERR_INTERNET_DISCONNECTED/);
  await app.signIn('ana@acme.test');
  await expect(home(page)).toBeVisible();
  const told = async () =>
    recordsOf(await backend.requests('POST', TRACK))
      .map(({ body }) => body as { event: string; event_counter: number; state: string })
      .filter(({ event }) => event === 'internet_connection')
      // One that was cut off comes after its turn.
      .sort((a, b) => a.event_counter - b.event_counter)
      .map(({ state }) => state);
  const notice = page.getByRole('alert');
  await context.setOffline(true);
  await expect(notice).toBeVisible();
  await context.setOffline(false);
  await expect(notice).toHaveCount(0);
  // From its launch on, a phone keeps such records until the app comes to the front again.
  if (os !== 'web') await leaveAndReturn(page);
  await expect.poll(told).toEqual(['is_connected', 'not_connected', 'is_connected']);
});
