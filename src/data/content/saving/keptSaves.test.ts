import { expect, jest, test } from '@jest/globals';
import { logout } from '@/data/accounts/auth/authSlice';
import { createPlaylistSagaWatcher } from '@/data/content/open_playlist/createPlaylistSagaWatcher';
import {
  postPlaylist,
  resetCreatePlaylistState,
  resetPlaylistAsQuiz,
  setPlaylistSubject,
  setPlaylistToEdit,
  updatePlaylist,
  updateSelectedVesks,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { inQuizSelector } from '@/data/content/open_playlist/inQuiz';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { editVeskQuestion, editVeskSummary } from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { playlistSagaWatcher } from '@/data/content/playlists/playlistSagaWatcher';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { chosenPicture, withArrivedPictures } from '@/data/content/question/questionPicture';
import {
  setIsQuiz,
  setQuestionContent,
  setQuestionMedia,
} from '@/data/content/question/veskQuestionSlice';
import { generateSummaryCard } from '@/data/content/summary/generateSummaryCard';
import { setSummaryCards } from '@/data/content/summary/veskSummarySlice';
import {
  cleanEditAndCreateVeskState,
  prepareVeskEditScreen,
} from '@/data/content/vesks/veskActions';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { signInAs } from '@/test/signInAs';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import {
  unsavedVeskPartsSelector,
  unsavedWrittenParts,
} from '@/data/content/open_vesk/unsavedVeskParts';
import { toast } from '@/ui/toasts/toast';
import { saveBegun } from './keptSaves';
import { sectionAtTap } from './sectionSaves';

jest.mock('@/ui/toasts/showToast');
jest.mock('@/ui/toasts/toast');
const mockPixel =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
jest.mock('@/platform/files/formFile', () => ({
  formFile: async (_address: string, name: string, type: string) =>
    new File([Buffer.from(mockPixel, 'base64')], name, { type }),
}));

const on = withCreator(
  createVeskSagaWatcher,
  createPlaylistSagaWatcher,
  playlistSagaWatcher,
  veskSagaWatcher,
);
const { dispatch, state, saveEnds, writeQuestion } = on;

const refuse = (method: string, path: string) =>
  on.backend.rules.add({ method, path, times: 1, status: 500 });
const refused = () => until(() => Object.values(state().keptSaves).find(({ failure }) => failure));
const isAllSaved = () => Object.keys(state().keptSaves).length === 0;
const questionsOf = (id: number) =>
  on.backend.store.vesks.get(id)?.vesk_sections.flatMap(({ questions }) => questions);

async function open(veskId: number) {
  dispatch(prepareVeskEditScreen(veskId));
  await until(() => !state().vesk.isLoading);
}

test('a refused question is there when its vesk is opened again, and is saved from anywhere', async () => {
  const VESK = on.addVesk(50, { subject: 'Fire drill' }).id;
  on.addVesk(51);
  await open(VESK);
  writeQuestion('Typed');
  refuse('POST', '/api/vesks/*/question/');
  dispatch(editVeskQuestion({ veskId: VESK }));
  // Whoever leaves loses nothing.
  expect(unsavedVeskPartsSelector(state())).toEqual([]);
  await open(51);
  expect(await refused()).toMatchObject({ name: 'Fire drill', parts: ['question'] });

  await open(VESK);
  expect(state().veskQuestion.text).toBe('Typed');
  expect(unsavedVeskPartsSelector(state())).toEqual([]);
  await open(51);
  dispatch((await refused()).again);
  await until(isAllSaved);
  expect(questionsOf(VESK)).toMatchObject([{ text: 'Typed' }]);
  expect(questionsOf(51)).toEqual([]);
});

test('a question of which only the answer was lost is saved', async () => {
  const VESK = on.addVesk(50).id;
  await open(VESK);
  writeQuestion('Typed');
  const path = '/api/vesks/*/question/';
  on.backend.rules.add({ method: 'POST', path, times: 1, drop: 'answer' });
  dispatch(editVeskQuestion({ veskId: VESK }));
  expect(await saveEnds()).toBe('saved');
  expect(questionsOf(VESK)).toMatchObject([{ text: 'Typed' }]);
});

test('a question waits for its picture', async () => {
  const VESK = on.addVesk(50).id;
  await open(VESK);
  writeQuestion();
  dispatch(setQuestionMedia(chosenPicture('file:///drill.png')));
  on.backend.rules.add({ method: 'POST', path: '/api/media/', times: 1, status: 403 });
  dispatch(editVeskQuestion({ veskId: VESK }));
  const { again } = await refused();
  expect(questionsOf(VESK)).toEqual([]);
  dispatch(again);
  await until(isAllSaved);
  const [section] = on.backend.store.vesks.get(VESK)!.vesk_sections;
  expect(section).toMatchObject({ type: 'question', media: { id: expect.any(Number) } });
});

test('the picture of a quiz question is its cover, after the end of the app as well', async () => {
  dispatch(resetPlaylistAsQuiz());
  dispatch(setPlaylistSubject('Knots'));
  dispatch(setIsQuiz());
  writeQuestion();
  dispatch(setQuestionMedia(chosenPicture('file:///knot.png')));
  on.backend.rules.add({ path: '/api/create_or_update_vesk/', times: 1, status: 403 });
  dispatch(editVeskQuestion({ inQuiz: inQuizSelector(EPlaylistSection.BODY)(state()) }));
  const { again } = await refused();
  dispatch(JSON.parse(JSON.stringify(again, withArrivedPictures)));
  const vesk = () => on.backend.store.vesks.all().at(0);
  await until(() => vesk()?.linked_cover_url);
  const media = vesk()?.vesk_sections.find(({ type }) => type === 'question')?.media;
  expect(media?.image_url).toMatch(/^http/);
  expect(vesk()?.linked_cover_url).toBe(media?.image_url);
  await until(isAllSaved);
});

test('a quiz that was posted without a refused question gets it after the end of the app', async () => {
  dispatch(resetCreatePlaylistState());
  dispatch(resetPlaylistAsQuiz());
  dispatch(setPlaylistSubject('Knots'));
  dispatch(setIsQuiz());
  writeQuestion();
  on.backend.rules.add({ path: '/api/create_or_update_vesk/', times: 1, status: 403 });
  dispatch(editVeskQuestion({ inQuiz: inQuizSelector(EPlaylistSection.BODY)(state()) }));
  await refused();
  dispatch(postPlaylist());
  await until(() => state().createPlaylist.editedPlaylist?.id);
  const onDevice = JSON.stringify(await refused());
  on.restart();
  await signInAs(on.app, on.backend);
  dispatch(saveBegun(JSON.parse(onDevice)));
  dispatch(JSON.parse(onDevice).again);
  await until(isAllSaved);
  const quizzes = on.backend.store.playlists.all();
  expect(quizzes.map(({ vesk_shares }) => vesk_shares.length)).toEqual([1]);
});

test('what was half changed when the app ended takes nothing back from another device', async () => {
  const VESK = on.addVesk(50, { subject: 'Fire drill' }).id;
  const save = async () => {
    dispatch(editVeskQuestion({ veskId: VESK }));
    dispatch(editVeskSummary({ veskId: VESK }));
    expect(await saveEnds()).toBe('saved');
  };
  const cards = () => state().veskSummary.cards;
  await open(VESK);
  writeQuestion('What first?');
  dispatch(setSummaryCards(['One', 'Two'].map(text => ({ ...generateSummaryCard(true), text }))));
  await save();

  dispatch(setQuestionContent('What do you do fi'));
  dispatch(setSummaryCards([{ ...cards()[0], text: 'On' }, cards()[1]]));
  const onDevice = JSON.stringify(
    unsavedWrittenParts(state()).map(part => ({
      ...sectionAtTap(part, part.save({ veskId: VESK }), part.stateOf)(state()).keep(),
      isUnfinished: true,
    })),
  );
  on.restart();
  await signInAs(on.app, on.backend);
  const [question, summary] = structuredClone(on.backend.store.vesks.get(VESK)!.vesk_sections);
  question.questions[0].choices[1].text = 'Walk';
  summary.summary_cards.forEach(card => (card.text += ', elsewhere'));
  on.backend.store.vesks.change(VESK, { vesk_sections: [question, summary] });

  for (const draft of JSON.parse(onDevice)) dispatch(saveBegun(draft));
  await open(VESK);
  expect(isAllSaved()).toBe(true);
  expect(unsavedVeskPartsSelector(state())).toEqual(['question', 'summary']);
  await save();
  const saved = on.backend.store.vesks.get(VESK)!.vesk_sections;
  expect(saved[0].questions[0]).toMatchObject({
    text: 'What do you do fi',
    choices: [{ text: 'Call for help' }, { text: 'Walk' }],
  });
  expect(saved[1].summary_cards.map(({ text }) => text)).toEqual(['On', 'Two, elsewhere']);
  // The first card, which both have changed.
  expect(jest.mocked(toast).mock.calls).toHaveLength(1);
});

test('a new vesk that could not be made is made by another try, whatever is open by then', async () => {
  writeQuestion('First');
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, status: 403 });
  dispatch(editVeskQuestion({}));
  const { again } = await refused();
  dispatch(cleanEditAndCreateVeskState());
  writeQuestion('Second');
  dispatch(editVeskQuestion({}));
  await until(() => on.backend.store.vesks.all().length === 1);
  dispatch(again);
  await until(isAllSaved);
  const texts = on.backend.store.vesks.all().map(({ id }) => questionsOf(id)?.[0].text);
  expect(texts).toEqual(['Second', 'First']);
});

test('a refused order is there when the playlist is opened again, until it is saved', async () => {
  const vesks = [1, 2].map(id => ({ id: on.addVesk(id).id }));
  dispatch(updateSelectedVesks(vesks));
  dispatch(updatePlaylist());
  const playlist = await until(() => Object.values(state().playlist.playlistsMap)[0]);
  const open = () =>
    dispatch(setPlaylistToEdit({ playlist: playlistItemSelector(playlist.id)(state())! }));
  const shown = () => state().createPlaylist.selectedVesks.map(({ id }) => id);

  open();
  refuse('PATCH', '/api/playlists/*/');
  dispatch(updateSelectedVesks([...state().createPlaylist.selectedVesks].reverse()));
  dispatch(updatePlaylist());
  dispatch(resetCreatePlaylistState());
  expect(await refused()).toMatchObject({ parts: ['order'] });
  dispatch(setPlaylists([playlist]));
  open();
  expect(shown()).toEqual([2, 1]);
  expect(unsavedPlaylistPartsSelector(state())).toEqual([]);
  dispatch((await refused()).again);
  await until(isAllSaved);
  const stored = on.backend.store.playlists.get(playlist.id)!.vesk_shares;
  expect(stored.map(({ vesk }) => vesk)).toEqual([2, 1]);
});

test('a new playlist that was refused is made by another try, while the next one is begun', async () => {
  dispatch(updateSelectedVesks([{ id: on.addVesk(1).id }]));
  refuse('POST', '/api/playlists/');
  dispatch(postPlaylist());
  dispatch(resetCreatePlaylistState());
  dispatch((await refused()).again);
  await until(isAllSaved);
  expect(on.backend.store.playlists.all()).toMatchObject([{ vesk_shares: [{ vesk: 1 }] }]);
  expect(state().createPlaylist).toMatchObject({ selectedVesks: [] });
});

test('a playlist of which only the answer was lost is found by another try', async () => {
  on.addPlaylist(7, { subject: 'First week' });
  dispatch(setPlaylistSubject('First week'));
  dispatch(updateSelectedVesks([{ id: on.addVesk(1).id }]));
  on.backend.rules.add({ method: 'POST', path: '/api/playlists/', times: 1, drop: 'answer' });
  dispatch(postPlaylist());
  dispatch((await refused()).again);
  await until(isAllSaved);
  expect(on.backend.store.playlists.all()).toHaveLength(2);
  expect(state().createPlaylist.editedPlaylist?.vesk_shares).toHaveLength(1);
});

test('a sign-out ends all of it', async () => {
  writeQuestion();
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, status: 403 });
  dispatch(editVeskQuestion({}));
  await refused();
  dispatch(logout());
  expect(isAllSaved()).toBe(true);
});
