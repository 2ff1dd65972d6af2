import { afterAll, beforeEach, expect, jest, test } from '@jest/globals';
import { fillScenario } from '../scenarios/scenarios';
import { createServer } from '../server/createServer';
import { DEMO_PASSWORD } from './passwords';
import { signInAs } from './sessions';

const ANA = 101;
const BEN = 102;
const RUFUS = 109;

const server = createServer();
afterAll(async () => (await server).app.close());

beforeEach(async () => {
  const { backend } = await server;
  fillScenario('demo', backend);
  backend.outbox.clear();
});

async function call(
  method: 'GET' | 'POST' | 'PATCH',
  url: string,
  payload?: object,
  user?: number,
) {
  const { app, backend } = await server;
  const headers = { ...(user && { authorization: `Bearer ${signInAs(user, backend.store)}` }) };
  const { statusCode, body } = await app.inject({ method, url, payload, headers });
  return { status: statusCode, ...(body && (JSON.parse(body) as Record<string, unknown>)) };
}

const lastMessage = async () => (await server).backend.outbox.messages.at(-1)!;
interface UserState {
  organizations: { id: number; user_organization_id: number; is_default: boolean }[];
}
const stateOf = async (user: number) =>
  (await call('GET', '/api/accounts/user/', undefined, user)) as unknown as UserState;

const byEmail = (body: object) => call('POST', '/api/accounts/login_v2/?mobile=true', body);
const byPhone = (body: object) => call('POST', '/api/accounts/login_v2/', body);
const signUp = (body: object) => call('POST', '/api/accounts/registration_v2/', body);
const newcomer = { email: 'mira@acme.test', password1: 'Secret123', password2: 'Secret123' };

test('a sign-up by e-mail ends with the mailed code, which works once', async () => {
  expect(await signUp(newcomer)).toMatchObject({ status: 401 });
  const { code, to } = await lastMessage();
  expect(to).toBe('mira@acme.test');

  const who = { username: ' Mira@acme.test ', password: 'Secret123' };
  const wrong = code === '123456' ? '654321' : '123456';
  expect(await byEmail({ ...who, otp: wrong })).toMatchObject({ status: 401, verified: false });
  expect(await byEmail({ ...who, otp: code })).toMatchObject({
    status: 200,
    verified: true,
    user: { email: 'mira@acme.test', organizations: [] },
    side_effects: { env_first_login: true },
  });
  expect(await byEmail(who)).toMatchObject({
    status: 200,
    side_effects: { env_first_login: false },
  });
});

test('a phone number is proved by a new code at each sign-in', async () => {
  const who = { username: '+1 (202) 555-0143' };
  expect(await byPhone({ username: '+1 202 555 0199' })).toMatchObject({ status: 404 });
  expect(await byPhone(who)).toMatchObject({ status: 401, verified: false });
  const first = (await lastMessage()).code;
  await byPhone(who);
  const second = (await lastMessage()).code;
  if (first !== second) {
    expect(await byPhone({ ...who, otp: first })).toMatchObject({ status: 401, verified: false });
  }
  expect(await byPhone({ ...who, otp: second })).toMatchObject({ status: 200, verified: true });
  expect(await byPhone({ ...who, otp: second })).toMatchObject({ status: 401, verified: false });
});

test('a code is void after ten minutes and after five wrong tries', async () => {
  const who = { username: '+1 202 555 0143' };
  const now = Date.now();
  await byPhone(who);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 11 * 60_000);
  expect(await byPhone({ ...who, otp: (await lastMessage()).code })).toMatchObject({ status: 401 });
  clock.mockRestore();

  await byPhone(who);
  const { code } = await lastMessage();
  const wrong = code === '000000' ? '000001' : '000000';
  for (let tries = 0; tries < 5; tries += 1) await byPhone({ ...who, otp: wrong });
  expect(await byPhone({ ...who, otp: code })).toMatchObject({ status: 401, verified: false });
});

test.each([
  [{ phone: '+1 202 555 0117' }, ['1']],
  [{ phone: '+1 20' }, ['2']],
  [{ ...newcomer, email: 'ANA@acme.test' }, ['3']],
  [{ ...newcomer, password1: 'Password123', password2: 'Password123' }, ['4']],
])('refuses the sign-up %j with %j', async (body, error_codes) => {
  expect(await signUp(body)).toMatchObject({ status: 400, error_codes });
  expect((await server).backend.outbox.messages).toEqual([]);
});

test('a new password comes by a mailed link that works once', async () => {
  const confirm = (token: string | null, password: string) =>
    call('POST', '/api/accounts/password_reset/confirm/', { token, password });
  await call('POST', '/api/accounts/password_reset/', { email: 'nobody@acme.test' });
  expect((await server).backend.outbox.messages).toEqual([]);
  await call('POST', '/api/accounts/password_reset/', { email: ' ana@acme.test' });

  const link = new URL((await lastMessage()).link!);
  expect(link.searchParams.get('action')).toBe('createNewPassword');
  const token = link.searchParams.get('recovery_token');
  const tooCommon = { status: 400, errors: [{ code: 'auth.reset_pass_too_common' }] };
  expect(await confirm(token, 'Qwerty123')).toMatchObject(tooCommon);
  expect(await confirm(token, 'NewSecret1')).toMatchObject({ status: 200 });
  const expired = { status: 400, errors: [{ code: 'auth.reset_pass_expired' }] };
  expect(await confirm(token, 'NewSecret2')).toMatchObject(expired);

  const username = 'ana@acme.test';
  expect(await byEmail({ username, password: DEMO_PASSWORD })).toMatchObject({ status: 401 });
  expect(await byEmail({ username, password: 'NewSecret1' })).toMatchObject({ status: 200 });
});

test('a profile is completed once, with its conflicts named', async () => {
  const save = (user: number, id: number, body: object) =>
    call('POST', `/api/accounts/finalize_registration/${id}/`, body, user);
  expect(await save(BEN, ANA, { first_name: 'Eve' })).toMatchObject({ status: 403 });
  expect(await save(BEN, BEN, { email: 'ana@acme.test', phone: '12' })).toMatchObject({
    status: 400,
    error_codes: ['email_conflict', 'bad_phone'],
  });
  expect(await save(BEN, BEN, { phone: '+1 202 555 0188' })).toMatchObject({ status: 200 });
  expect(await stateOf(BEN)).toMatchObject({ phone: '+1 202 555 0188' });
});

test('a membership can be made the default one, left, and entered again by code', async () => {
  const of = async (id: number) => (await stateOf(ANA)).organizations.find(each => each.id === id)!;
  const { organizations } = await stateOf(ANA);
  const change = (id: number, body: object, user = ANA) => {
    const membership = organizations.find(each => each.id === id)!.user_organization_id;
    return call('PATCH', `/api/user_organization/${membership}/`, body, user);
  };
  expect(await change(14, { is_default: true }, BEN)).toMatchObject({ status: 404 });
  await change(14, { is_default: true });
  expect([(await of(12)).is_default, (await of(14)).is_default]).toEqual([false, true]);
  await change(12, { opted_out: true });
  expect(await of(12)).toMatchObject({ is_opted_out: true });

  const join = (code: string, user: number) =>
    call('POST', '/api/accounts/attach_organization_v2/', { code, creator: true }, user);
  expect(await join(' quill7 ', ANA)).toMatchObject({ status: 200, organization: 12 });
  expect(await of(12)).toMatchObject({ is_opted_out: false });
  expect(await join('WRONG', RUFUS)).toMatchObject({ status: 404 });
  await join('QUILL7', RUFUS);
  expect(await stateOf(RUFUS)).toMatchObject({ organizations: [{ id: 12, is_creator: true }] });
});

test('a deleted account is gone, its sessions too', async () => {
  const { app, backend } = await server;
  const authorization = `Bearer ${signInAs(ANA, backend.store)}`;
  await call('POST', '/api/accounts/user/delete_me/', undefined, ANA);
  const headers = { authorization };
  expect((await app.inject({ url: '/api/accounts/user/', headers })).statusCode).toBe(401);
  const who = { username: 'ana@acme.test', password: DEMO_PASSWORD };
  expect(await byEmail(who)).toMatchObject({ status: 401 });
});

test('a deleted account leaves its rights and content to others, and no name behind', async () => {
  const { store } = (await server).backend;
  const row = { ...store.learners.all()[0], id: 1, vesk: 301, comments: [] };
  store.learners.put(1, {
    ...row,
    user: { id: ANA, first_name: 'Ana', last_name: 'Oldenfell', profile_image: '/ana.png' },
  });
  await call('POST', '/api/accounts/user/delete_me/', undefined, ANA);

  const heir = store.vesks.get(301)!.owner!;
  expect(await call('PATCH', '/api/vesks/302/', { is_private: true }, heir)).toMatchObject({
    status: 200,
  });
  expect(
    await call('PATCH', '/api/organizations/12/', { readable_name: 'New' }, heir),
  ).toMatchObject({ status: 200 });
  // What stays elsewhere names nobody: the state as a whole has to be without the name.
  expect(JSON.stringify(store.save())).not.toMatch(/Oldenfell/);
});

test('only owners rename an organization, only creators see its codes', async () => {
  const rename = (readable_name: string, user: number) =>
    call('PATCH', '/api/organizations/12/', { readable_name }, user);
  expect(await rename('Mine', BEN)).toMatchObject({ status: 403 });
  expect(await rename('  ', ANA)).toMatchObject({ status: 400 });
  await rename('Quillfern', ANA);
  expect(await stateOf(BEN)).toMatchObject({ organizations: [{ name: 'Quillfern' }] });
  const codes = '/api/organization_code/?organization=12';
  expect(await call('GET', codes, undefined, BEN)).toMatchObject({ status: 403 });
  expect(await call('GET', codes, undefined, ANA)).toMatchObject({ 0: { code: 'QUILL7' } });
});

test('an address that nobody has proved stays free for its owner', async () => {
  const membership = (await stateOf(BEN)).organizations[0].user_organization_id;
  const email = 'boss@new.test';
  await call('PATCH', `/api/user_organization/${membership}/`, { email }, BEN);
  // Ben gets in with it only by the code that went there, and goes on with the old one.
  const password = DEMO_PASSWORD;
  expect(await byEmail({ username: email, password })).toMatchObject({ verified: false });
  expect(await byEmail({ username: 'ben@acme.test', password })).toMatchObject({ status: 200 });

  expect(await signUp({ ...newcomer, email })).toMatchObject({ status: 401 });
  const { code } = await lastMessage();
  const owner = await byEmail({ username: email, password: 'Secret123', otp: code });
  expect(owner).toMatchObject({ status: 200, user: { email, organizations: [] } });
  expect(await stateOf(BEN)).toMatchObject({ email: 'ben@acme.test' });
});

test('who has left an organization has no rights in it', async () => {
  const read = () => call('GET', '/api/vesks/?organization=12', undefined, BEN);
  const { user_organization_id: id } = (await stateOf(BEN)).organizations.find(
    organization => organization.id === 12,
  )!;
  expect((await read()).status).toBe(200);
  for (const opted_out of [true, false]) {
    await call('PATCH', `/api/user_organization/${id}/`, { opted_out }, BEN);
    expect((await read()).status).toBe(403);
  }
});
