import assert from 'node:assert/strict';
import { journey } from './journey';

journey('a question that is written becomes a new vesk', async ({ phone, backend }) => {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.press('Create');
  await phone.press('New vesk');
  await phone.press('Let’s start');
  await phone.press('Skip for now');
  await phone.press('QuestionButtons-open-ended-btn');
  await phone.type('QuestionSticker-input', 'How was it?');
  await phone.press('Continue');
  await phone.waitFor('What should people remember?');

  const { vesks } = await backend.state();
  assert.match(JSON.stringify(Object.values(vesks).at(-1)), /"text":"How was it\?"/);
});

journey('the phone itself asks before an unsaved question is lost', async ({ phone, backend }) => {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.press('Create');
  await phone.press('New vesk');
  await phone.press('Let’s start');
  await phone.press('Skip for now');
  await phone.press('QuestionButtons-open-ended-btn');
  await phone.type('QuestionSticker-input', 'How was it?');
  for (const before of ['Add a question', 'What’s your story?', 'Create a vesk']) {
    await phone.back();
    await phone.waitFor(before);
  }
  await phone.back();
  await phone.waitFor('Leave without saving?');
  await phone.press('Leave');
  await phone.waitFor('My feed');
});

journey('a question half changed when the app ended goes on in its editor', async given => {
  const { phone, backend } = given;
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.scrollTo('Fitting a rucksack in five steps');
  await phone.press('Fitting a rucksack in five steps');
  await phone.press('Edit');
  await phone.press('Question');
  await phone.type('QuestionSticker-input', 'Where does the wei');
  phone.background();
  phone.kill();

  await phone.open();
  await phone.waitFor('isn’t saved yet: question');
  await phone.press('Continue');
  await phone.waitFor('Where does the wei');
  // Learners have got nothing of it.
  assert.doesNotMatch(JSON.stringify(await backend.state()), /Where does the wei/);
});

journey(
  'a question of a quiz that was half written when the app ended goes on there',
  async given => {
    const { phone, backend } = given;
    await phone.open({ token: await backend.signIn('ana@acme.test') });
    await phone.scrollTo('Know your knots');
    await phone.press('Know your knots');
    await phone.press('Edit');
    await phone.press('Add a question');
    await phone.press('QuestionButtons-open-ended-btn');
    await phone.type('QuestionSticker-input', 'Which knot hol');
    phone.background();
    phone.kill();

    await phone.open();
    await phone.waitFor('isn’t saved yet: question');
    await phone.press('Continue');
    await phone.waitFor('Which knot hol');
    assert.doesNotMatch(JSON.stringify(await backend.state()), /Which knot hol/);
    await phone.type('QuestionSticker-input', 'Which knot holds best?');
    await phone.press('Save');
    await phone.waitFor('Finish');
    await phone.waitFor('Which knot holds best?');
    const { vesk_sections } = Object.values((await backend.state()).vesks).at(-1) ?? {};
    const types = (vesk_sections as { type: string }[]).map(({ type }) => type);
    assert.deepEqual(types, ['content', 'question']);
  },
);

journey('a new vesk that was half written when the app ended goes on', async given => {
  const { phone, backend } = given;
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.press('Create');
  await phone.press('New vesk');
  await phone.press('Let’s start');
  await phone.press('Skip for now');
  await phone.press('QuestionButtons-open-ended-btn');
  await phone.type('QuestionSticker-input', 'What went w');
  phone.background();
  phone.kill();

  await phone.open();
  await phone.waitFor('isn’t saved yet: question');
  await phone.press('Continue');
  await phone.waitFor('What went w');
  assert.doesNotMatch(JSON.stringify(await backend.state()), /What went w/);
  await phone.type('QuestionSticker-input', 'What went well?');
  await phone.press('Continue');
  await phone.waitFor('What should people remember?');
});
