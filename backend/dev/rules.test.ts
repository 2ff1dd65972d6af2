import { afterAll, beforeAll, beforeEach, expect, test } from '@jest/globals';
import axios, { type AxiosInstance } from 'axios';
import { createServer } from '../server/createServer';
import type { Rule } from './Rules';

let server: Awaited<ReturnType<typeof createServer>>;
let api: AxiosInstance;

beforeAll(async () => {
  server = await createServer();
  const baseURL = await server.app.listen({ port: 0, host: '127.0.0.1' });
  api = axios.create({ baseURL, validateStatus: null });
});
afterAll(() => server.app.close());
beforeEach(() => {
  server.backend.rules.remove();
});

const addRule = async (rule: Rule) => {
  const { status, data } = await api.post<{ id: number }>('/__dev/rules', rule);
  expect(status).toBe(200);
  return data.id;
};

const statusesOf = async (...paths: string[]) => {
  const statuses: number[] = [];
  for (const path of paths) statuses.push((await api.get(path)).status);
  return statuses;
};

const config = '/staticfiles/vesks-ui/config.json';

test('a rule answers so many requests, after those it skips', async () => {
  await addRule({ path: config, skip: 1, times: 2, status: 503 });
  expect(await statusesOf(config, config, config, config)).toEqual([200, 503, 503, 200]);
});

test.each([
  ['/staticfiles/*/config.json', 503],
  ['/staticfiles/**', 503],
  [`${config}/`, 503],
  ['/staticfiles/*', 200],
  ['/staticfiles/vesks-ui/config', 200],
  ['/staticfiles/vesks-ui/config.js*', 503],
  ['/**', 503],
])('%s gives %i', async (path, status) => {
  await addRule({ path, status: 503 });
  expect(await statusesOf(config)).toEqual([status]);
});

test('method and query narrow a rule, and the newest one wins', async () => {
  await addRule({ path: config, status: 500 });
  await addRule({ path: config, query: { r: '2' }, status: 502 });
  await addRule({ path: config, method: 'POST', status: 504 });
  expect(await statusesOf(`${config}?r=1`, `${config}?r=2&x=3`)).toEqual([500, 502]);
});

test('an answer can be replaced, also where there is no route', async () => {
  await addRule({ path: '/api/nowhere/', body: { a: [1] }, headers: { 'X-Access-Token': 'new' } });
  const { status, headers, data } = await api.post('/api/nowhere/');
  expect([status, headers['x-access-token'], data]).toEqual([200, 'new', { a: [1] }]);
});

test('with headers or a delay alone the true answer follows', async () => {
  await addRule({ path: config, delayMs: 120, headers: { 'X-Access-Token': 'new' } });
  const start = Date.now();
  const { headers, data } = await api.get(config);
  expect(Date.now() - start).toBeGreaterThanOrEqual(115);
  expect(headers['x-access-token']).toBe('new');
  expect(data).toHaveProperty('featureFlags');
});

test('a dropped request gets no answer and stands in the log', async () => {
  await addRule({ path: config, drop: true, times: 1 });
  await expect(api.get(config)).rejects.toThrow();
  const logged = server.backend.requestLog.after(0).filter(({ path }) => path === config);
  expect(logged.at(-1)).toMatchObject({ status: null, ms: expect.any(Number) });
});

test('forgetting a rule lets the answers go that it holds back', async () => {
  const id = await addRule({ path: config, delayMs: 60_000 });
  const held = api.get(config);
  const isHeld = async () => (await api.get(`/__dev/rules/${id}`)).data.held === 1;
  while (!(await isHeld()));
  expect((await api.delete(`/__dev/rules/${id}`)).status).toBe(200);
  expect((await held).status).toBe(200);
  expect((await api.delete(`/__dev/rules/${id}`)).status).toBe(404);
});

test('control routes stay reachable under any rule, and a wrong rule is refused', async () => {
  await addRule({ path: '/**', drop: true });
  expect((await api.post('/__dev/rules', { path: 'api/vesks' })).status).toBe(400);
});
