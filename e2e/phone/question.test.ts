import assert from 'node:assert/strict';
import { type Given, journey } from './journey';

async function beginVesk({ phone, backend }: Given) {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.press('Create');
  await phone.press('New vesk');
  await phone.press('Let’s start');
  await phone.press('Skip for now');
  await phone.press('QuestionButtons-open-ended-btn');
}

async function edit({ phone, backend }: Given, name: string) {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.scrollTo(name);
  await phone.press(name);
  await phone.press('Edit');
}

/** Writes half a question, ends the app, and goes on with it after the next start. */
async function writeOverTheEnd(
  { phone, backend }: Given,
  half: string,
  meanwhile?: () => Promise<void>,
) {
  await phone.type('QuestionSticker-input', half);
  phone.background();
  phone.kill();
  await meanwhile?.();

  await phone.open();
  await phone.waitFor('isn’t saved yet: question');
  await phone.press('Continue');
  await phone.waitFor(half);
  // Learners have got nothing of it.
  assert.ok(!JSON.stringify(await backend.state()).includes(half));
}

/** On another device. */
async function correctAnswer({ backend }: Given, before: string, now: string) {
  const { vesks } = await backend.state();
  const [id, { vesk_sections }] = Object.entries(vesks).find(([, vesk]) =>
    JSON.stringify(vesk).includes(before),
  )!;
  const corrected = JSON.parse(JSON.stringify(vesk_sections).replace(before, now));
  await backend.changeState({ vesks: { [id]: { vesk_sections: corrected } } });
}

journey('a question that is written becomes a new vesk', async given => {
  const { phone, backend } = given;
  await beginVesk(given);
  await phone.type('QuestionSticker-input', 'How was it?');
  await phone.press('Continue');
  await phone.waitFor('What should people remember?');

  const { vesks } = await backend.state();
  assert.match(JSON.stringify(Object.values(vesks).at(-1)), /"text":"How was it\?"/);
});

journey('the phone itself asks before an unsaved question is lost', async given => {
  const { phone } = given;
  await beginVesk(given);
  await phone.type('QuestionSticker-input', 'How was it?');
  for (const before of ['Add a question', 'What’s your story?', 'Create a vesk']) {
    await phone.back();
    await phone.waitFor(before);
  }
  await phone.back();
  await phone.waitFor('Leave without saving?');
  await phone.press('Leave');
  await phone.waitFor('My feed');

  // It isn't offered again.
  phone.background();
  phone.kill();
  await phone.open();
  await phone.waitFor('Packing the demo kayak');
  assert.ok(!JSON.stringify([...phone.device.stored]).includes('How was it?'));
});

journey('a question half changed when the app ended goes on in its editor', async given => {
  await edit(given, 'Fitting a rucksack in five steps');
  await given.phone.press('Question');
  await writeOverTheEnd(given, 'Where does the wei');
});

journey(
  'a quiz question half changed when the app ended keeps what was changed elsewhere',
  async given => {
    const { phone, backend } = given;
    await edit(given, 'Know your knots');
    await phone.press('Options: Which knot ties a boat to a ring?');
    await phone.press('Edit');
    await writeOverTheEnd(given, 'Which knot hol', () =>
      correctAnswer(given, 'A granny knot', 'A reef knot'),
    );
    await phone.waitFor('A reef knot');
    await phone.type('QuestionSticker-input', 'Which knot holds a boat?');
    await phone.press('Save');
    await phone.waitFor('Finish');
    await phone.waitFor('Which knot holds a boat?');
    assert.match(
      JSON.stringify(await backend.state()),
      /"Which knot holds a boat\?".*"A reef knot"/,
    );
  },
);

journey(
  'a question of a quiz that was half written when the app ended goes on there',
  async given => {
    const { phone, backend } = given;
    await edit(given, 'Know your knots');
    await phone.press('Add a question');
    await phone.press('QuestionButtons-open-ended-btn');
    await writeOverTheEnd(given, 'Which knot hol');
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
  const { phone } = given;
  await beginVesk(given);
  await writeOverTheEnd(given, 'What went w');
  await phone.type('QuestionSticker-input', 'What went well?');
  await phone.press('Continue');
  await phone.waitFor('What should people remember?');
});
