import assert from 'node:assert/strict';
import { setTimeout } from 'node:timers/promises';
import { journey } from './journey';

journey(
  'a start without an answer says so, and goes on when there is one',
  async ({ phone, backend }) => {
    await backend.rule({ path: '/staticfiles/**', status: 503 });
    await phone.open({ token: await backend.signIn('ana@acme.test') });
    await phone.waitFor('This is taking longer than usual');
    await backend.dropRules();
    await phone.press('Try again');
    await phone.waitFor('My feed');
  },
);

journey('the next start needs no texts from the server', async ({ phone, backend }) => {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.waitFor('My feed');
  phone.kill();
  await backend.rule({ path: '/staticfiles/**', status: 503 });
  await phone.open();
  await phone.waitFor('My feed');
});

journey(
  'each link is followed once, also when Android has kept the script without its screen',
  async ({ phone, backend }) => {
    const link = 'vesks://open?action=createVesk';
    await phone.open({ token: await backend.signIn('ana@acme.test'), link });
    await phone.waitFor('Let’s start');
    await phone.back();
    await phone.waitFor('My feed');
    await phone.back();
    await phone.open();
    await phone.waitFor('My feed');
    // The link would be followed about now.
    await setTimeout(500);
    assert.ok(!phone.texts().includes('Let’s start'));
    await phone.back();
    await phone.open({ link });
    await phone.waitFor('Let’s start');
  },
  ['android'],
);
