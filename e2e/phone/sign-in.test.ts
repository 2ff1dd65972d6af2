import { journey } from './journey';

journey('who signs in by e-mail stays signed in when the app has ended', async ({ phone }) => {
  await phone.open();
  await phone.press('Sign in');
  await phone.type('email-button', 'ana@acme.test');
  await phone.type('password-button', 'canoe-lift-7');
  await phone.press('Continue');
  await phone.waitFor('My feed');

  phone.kill();
  await phone.open();
  await phone.waitFor('My feed');
});
