import { journey } from './journey';

journey('the statistics show how often each answer was chosen', async ({ phone, backend }) => {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.scrollTo('Lifting canoes safely');
  await phone.press('Lifting canoes safely');
  await phone.press('stats-answers');
  // The film that explains them.
  await phone.press('Skip');
  await phone.waitFor('Bent knees');
});
