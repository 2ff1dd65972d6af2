import { expect, test } from '@jest/globals';
import type { IntroEnhancementRecord, SubtitlesRecord } from '@/data/content/records/veskRecords';
import { formatVeskFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import * as actions from './createVeskActions';
import { activeSubtitlesSelector, changedSubtitlesSelector } from './createVeskSelectors';
import { createVeskReducer } from './createVeskSlice';
import { inactiveStages } from './introMediaProcessingStatus';

const reduce = (...list: Parameters<typeof createVeskReducer>[1][]) =>
  list.reduce(createVeskReducer, createVeskReducer(undefined, { type: '' }));
const version = (id: number, enhance_type: string) =>
  ({ id, enhance_type, enabled: false, approved: false }) as IntroEnhancementRecord;
const track = (id: number, locale: string, enabled = false) =>
  ({ id, locale, enabled }) as SubtitlesRecord;

test.each([
  ['a new intro', actions.setVeskIntro(null)],
  ['a removed one', actions.clearVeskMedia()],
  ['a cleared working copy', actions.clearCreateVeskState()],
  ['a new vesk', cleanEditAndCreateVeskState()],
])('%s ends what runs for the intro before', (_, action) => {
  const before = reduce(actions.setIntroMediaProcessingStatus({ veskId: 7, all: 'PROCESSING' }));
  const { counter, ...status } = createVeskReducer(before, action).introMediaProcessingStatus;
  expect(counter).not.toBe(before.introMediaProcessingStatus.counter);
  expect(status).toMatchObject({ veskId: null, ...inactiveStages });
});

test('a loaded vesk leaves the video on its way, its processing and the suggestions alone', () => {
  const before = [
    actions.setIntroVideoMediaUri('file:///clip.mp4'),
    actions.setIntroTask('task-1'),
    actions.setSummarySuggestionCards(['Short']),
  ];
  const record = { id: 7, subject: 'Fire drill', extend: { enhancements: [], subtitles: [] } };
  const loaded = { ...formatVeskFromServer(record), selectedVesk: record };
  const state = reduce(...before, setVeskToEdit(loaded));
  expect(state).toMatchObject({
    veskName: 'Fire drill',
    introMedia: { isVideoPathLocal: true, media_url: 'file:///clip.mp4' },
    taskId: 'task-1',
    summarySuggestionCards: ['Short'],
    introEnhancements: [],
  });
  expect(state).not.toHaveProperty('extend');
  expect(createVeskReducer(state, setVeskToEdit({ ...loaded, createVeskState: null }))).toBe(state);
});

test('a new version of the intro replaces the one of its kind; one plays', () => {
  const [original, old, now] = [
    version(1, 'original'),
    version(2, 'speech_enhancement'),
    version(3, 'speech_enhancement'),
  ];
  const { introEnhancements } = reduce(
    actions.setIntroEnhancements({ enhancements: [original, old] }),
    actions.setIntroEnhancements({ enhancements: [now] }),
    actions.setIntroMediaEnabled(3),
  );
  expect(introEnhancements).toEqual([
    { ...now, enabled: true, approved: true },
    { ...original, approved: true },
  ]);
});

test('the chosen subtitles language is the only one on', () => {
  const choice = actions.setIntroEnhancementsChanges({
    subtitlesEnabledState: { locale: 'he', enabled: true },
  });
  const list = [actions.setIntroSubtitles([track(1, 'en', true), track(2, 'he')]), choice];
  expect(changedSubtitlesSelector({ createVesk: reduce(...list) })?.id).toBe(2);
  const createVesk = reduce(...list, actions.applyIntroSubtitlesChanges());
  expect(activeSubtitlesSelector({ createVesk })?.id).toBe(2);
  expect(createVesk.introSubtitles?.map(({ enabled }) => enabled)).toEqual([false, true]);
  expect(reduce(choice, actions.applyIntroSubtitlesChanges())).toEqual(reduce(choice));
});

test('changed lines replace those of the same number and add none', () => {
  const line = (num: number, text: string) => ({ num, line: text, time_line: '' });
  const changes = actions.updateIntroSubtitlesLines([line(2, 'new'), line(9, 'unknown')]);
  expect(reduce(changes).introSubtitlesLines).toEqual({ lines: [] });
  const lines = [line(1, 'one'), line(2, 'two')];
  const loaded = { ...track(4, 'en'), lines };
  expect(reduce(actions.setIntroSubtitlesLines(loaded), changes).introSubtitlesLines).toEqual({
    ...loaded,
    lines: [lines[0], line(2, 'new')],
  });
});
