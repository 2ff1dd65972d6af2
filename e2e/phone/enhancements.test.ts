import { setTimeout } from 'node:timers/promises';
import { journey } from './journey';

const VESK = 'Fitting a rucksack in five steps';

journey('what was changed of a video outlives the end of the app', async ({ phone, backend }) => {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.scrollTo(VESK);
  await phone.press(VESK);
  await phone.press('Edit');
  await phone.press('Vesks AI');
  await phone.press('Clear speech');
  await phone.press('Read and correct the subtitles');
  await phone.type('00:03 – 00:06', 'Loosen all laces');

  phone.background();
  const has = (stored: unknown) => JSON.stringify(stored).includes('Loosen all laces');
  // Once the app knows it, too: else the next start offers two things.
  while (!has(await backend.state()) || has([...phone.device.stored])) await setTimeout(50);
  phone.kill();
  await phone.open();
  await phone.waitFor('isn’t saved yet: subtitles and sound');
  await phone.press('Save');
  const isClear = async () =>
    (await backend.requests('PATCH')).some(({ path }) => path.startsWith('/api/media/'));
  while (!(await isClear())) await setTimeout(50);
});
