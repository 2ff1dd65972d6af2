import { expect, test } from '@jest/globals';
import type { IntroEnhancementRecord, SubtitlesRecord } from '@/data/content/records/veskRecords';
import { chooseSpeech, chooseSubtitles, readChoices } from './enhancementChoices';

const version = (id: number, enhance_type: string, enabled = false, upload_status = 'done') =>
  ({ id, enhance_type, enabled, upload_status }) as IntroEnhancementRecord;
const track = (locale: string | null, enabled = false, upload_status = 'done') =>
  ({ id: 1, locale, enabled, upload_status }) as SubtitlesRecord;

const intro = {
  introEnhancements: [version(1, 'original', true), version(2, 'speech_enhancement')],
  introSubtitles: [track('en'), track('fr')],
  introEnhancementsChanges: {},
};

test('what is switched on and off again leaves nothing to save', () => {
  const spoken = chooseSpeech(intro, true);
  expect(spoken).toEqual({ mediaId: 2 });
  const changed = { ...intro, introEnhancementsChanges: spoken };
  expect(readChoices(changed)).toMatchObject({ isSpeechOn: true, isSubtitlesOn: false });

  const both = chooseSubtitles(changed, { isSubtitlesOn: true });
  expect(both).toEqual({ mediaId: 2, subtitlesEnabledState: { locale: 'en', enabled: true } });
  const all = { ...intro, introEnhancementsChanges: both };
  expect(chooseSubtitles(all, { isSubtitlesOn: false })).toEqual(spoken);
  expect(chooseSpeech(changed, false)).toEqual({});
});

test('a language without subtitles shows none until they are there', () => {
  const changes = chooseSubtitles(intro, { locale: 'he' });
  const waiting = { ...intro, introEnhancementsChanges: changes };
  expect(readChoices(waiting)).toMatchObject({ locale: 'he', subtitles: null });
  const done = { ...waiting, introSubtitles: [...intro.introSubtitles, track('he')] };
  expect(readChoices(done).subtitles?.locale).toBe('he');
  expect(chooseSubtitles(waiting, { locale: 'en' })).toEqual({});
});

test('subtitles that could not be made count as switched off', () => {
  const failed = { ...intro, introSubtitles: [track('en'), track('fr', true, 'failed')] };
  expect(readChoices(failed)).toMatchObject({ locale: 'en', isSubtitlesOn: false });
});

test('subtitles whose language is found out later stay the ones on screen', () => {
  const unknown = { ...intro, introSubtitles: [track(null)] };
  expect(readChoices(unknown)).toMatchObject({ locale: null, subtitles: { locale: null } });
  const known = { ...unknown, introSubtitles: [track('en')] };
  expect(readChoices(known)).toMatchObject({ locale: 'en', subtitles: { locale: 'en' } });

  const changes = chooseSubtitles(unknown, { isSubtitlesOn: true });
  const chosen = { ...known, introEnhancementsChanges: changes };
  expect(readChoices(chosen)).toMatchObject({ locale: 'en', isSubtitlesOn: true });
  expect(chooseSubtitles(chosen, {})).toEqual({
    subtitlesEnabledState: { locale: 'en', enabled: true },
  });
});

test('an unfinished version is none', () => {
  const early = {
    ...intro,
    introEnhancements: [version(1, 'original'), version(2, 'speech', false, 'in_progress')],
  };
  expect(readChoices(early)).toMatchObject({ enhanced: undefined, isSpeechOn: false });
  expect(chooseSpeech(early, true)).toEqual({});
});
