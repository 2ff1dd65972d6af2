import { expect, it } from '@jest/globals';
import { containsQuestions, formatQuizIntro } from '@/data/content/open_playlist/quizEntries';
import { doesPlaylistHaveSection, isQuizHaveQuestions } from './isQuizHaveQuestions';

const intro = { id: 1, playlist_section: 'intro' } as const;
const body = { id: 2, playlist_section: 'body' } as const;

it.each([
  ['no quiz', undefined, false],
  ['a quiz without shares', { is_quiz: true }, false],
  ['a quiz with an intro alone', { is_quiz: true, vesk_shares: [intro] }, false],
  ['a quiz with a question', { is_quiz: true, vesk_shares: [body] }, true],
  ['a playlist', { is_quiz: false, vesk_shares: [body] }, false],
])('%s: has questions or not', (_name, quiz, expected) => {
  expect(isQuizHaveQuestions(quiz)).toBe(expected);
});

it('finds the intro wherever it stands, and takes all others for questions', () => {
  expect(doesPlaylistHaveSection({}, 'body')).toBe(false);
  expect(formatQuizIntro([body, intro])).toBe(intro);
  expect(formatQuizIntro([body])).toBeUndefined();
  expect([undefined, [], [intro]].map(containsQuestions)).toEqual([false, false, false]);
  expect(containsQuestions([intro, {}])).toBe(true);
});
