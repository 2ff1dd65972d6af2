import { journey } from './journey';

journey('a tapped message starts the app and does what it says', async ({ phone, backend }) => {
  const push = { title: 'Your turn', data: { action: 'createVesk' } };
  await phone.open({ token: await backend.signIn('ana@acme.test'), push });
  await phone.press('Let’s start');
  await phone.waitFor('What’s your story?');
});
