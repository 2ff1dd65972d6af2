import { beforeEach, expect, test } from '@jest/globals';
import {
  resetCreatePlaylistState,
  resetPlaylistAsQuiz,
  selectVesk,
  setPlaylistSubject,
  setPlaylistToEdit,
  updateSelectedVesks,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import {
  setIntroEnhancementsChanges,
  setQuestionSuggestion,
  setSummarySuggestionCards,
} from '@/data/content/open_vesk/createVeskActions';
import { deletePlaylist } from '@/data/content/playlists/playlistActions';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { setQuestionContent, setSkipQuestion } from '@/data/content/question/veskQuestionSlice';
import { proposeSummaryCards } from '@/data/content/summary/generateSummaryCard';
import { setSummaryCards } from '@/data/content/summary/veskSummarySlice';
import { createAppStore } from '@/root/store/createAppStore';
import { unsavedVeskPartsSelector } from './unsavedVeskParts';

let { store } = createAppStore();
beforeEach(() => {
  ({ store } = createAppStore());
});

test('a question counts while it is the creator’s own and not skipped', () => {
  const parts = () => unsavedVeskPartsSelector(store.getState());
  store.dispatch(setQuestionSuggestion({ open: { question: 'What helps you?' } }));
  store.dispatch(setQuestionContent('What helps you?'));
  expect(parts()).toEqual([]);
  store.dispatch(setQuestionContent('What helps you most?'));
  expect(parts()).toEqual(['question']);
  store.dispatch(setSkipQuestion(true));
  expect(parts()).toEqual([]);
});

test('cards of the AI count once one of them is changed', () => {
  const parts = () => unsavedVeskPartsSelector(store.getState());
  store.dispatch(setSummarySuggestionCards(['Run', 'Call']));
  const cards = proposeSummaryCards(['Run', 'Call']);
  store.dispatch(setSummaryCards(cards));
  expect(parts()).toEqual([]);
  store.dispatch(setSummaryCards([cards[0], { ...cards[1], color: '#ffffff' }]));
  expect(parts()).toEqual(['summary']);
});

test('subtitles that were switched on and not saved count', () => {
  const parts = () => unsavedVeskPartsSelector(store.getState());
  const subtitlesEnabledState = { enabled: true, locale: 'en' };
  store.dispatch(setIntroEnhancementsChanges({ subtitlesEnabledState }));
  expect(parts()).toEqual(['enhancements']);
  store.dispatch(setIntroEnhancementsChanges({}));
  expect(parts()).toEqual([]);
});

const vesk_shares = [1, 2].map(id => ({ id: 10 + id, vesk: id, playlist_section: 'body' }));
const quiz = {
  id: 5,
  subject: 'Safety',
  is_quiz: true,
  is_public: false,
  is_linear: true,
  vesk_shares,
} as unknown as PlaylistRecord;

test('a playlist or quiz counts before it is posted, then its order, and the name of a quiz', () => {
  const parts = () => unsavedPlaylistPartsSelector(store.getState());
  store.dispatch(selectVesk({ id: 1 }));
  expect(parts()).toEqual(['playlist']);
  store.dispatch(resetCreatePlaylistState());
  store.dispatch(resetPlaylistAsQuiz());
  expect(parts()).toEqual([]);
  store.dispatch(setPlaylistSubject('Safe'));
  expect(parts()).toEqual(['quiz']);
  store.dispatch(setPlaylistToEdit({ playlist: quiz }));
  expect(parts()).toEqual([]);
  store.dispatch(updateSelectedVesks([{ id: 2 }, { id: 1 }]));
  store.dispatch(setPlaylistSubject('Safety first'));
  expect(parts()).toEqual(['order', 'name']);
  store.dispatch(deletePlaylist(quiz.id));
  expect(parts()).toEqual([]);
});
