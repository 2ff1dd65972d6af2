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
