import { beforeEach, describe, expect, jest, test } from '@jest/globals';
import { hurryPauses } from '@/test/hurryPauses';
import { until } from '@/test/startTestApp';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { withCreator } from '@/test/withCreator';
import { toast } from '@/ui/toasts/toast';
import { cloudAssetsSagaWatcher } from './assets/cloudAssetsSagaWatcher';
import { groupItems } from './edits/groupItems';
import { getNewVideoData } from './model/getNewVideoData';
import type { TimelineItem, TimelineVideo } from './timelineVideoRecords';
import * as actions from './videoEditorActions';
import { videoEditorSaga } from './videoEditorSaga';
import { hasUnsavedChangesSelector, videoSeletor } from './videoEditorSelectors';
import {
  addUndo,
  cleanVideoEditor,
  setProcessingTimelineItemState,
  setVideo,
  undo,
  updateTimelineItem,
  updateVideoConfig,
} from './videoEditorSlice';

jest.mock('@/core/tracking/consoleLines');
jest.mock('@/ui/toasts/toast', () => ({ toast: jest.fn() }));

const on = withCreator(videoEditorSaga, cloudAssetsSagaWatcher);
const { dispatch, state } = on;
const editor = () => state().videoEditor;
const config = () => videoSeletor(state())!.config;
const PATH = '/api/common_services/content/video';

const wait = hurryPauses(50);
const pause = (ms: number) => new Promise(resolve => wait(resolve, ms));

/** On the server. */
function stored(
  id: string,
  lines: string[],
  fields: Partial<TimelineVideo> = {},
  items: Parameters<typeof timelineOf>[1] = {},
) {
  const updateDate = new Date(0).toISOString();
  const made = {
    ...getNewVideoData(),
    config: timelineOf(lines, items),
    orgId: 12,
    creatorId: 101,
  };
  on.backend.store.videos.put(id, {
    ...made,
    ...fields,
    id,
    orgId: 12,
    creatorId: 101,
    updateDate,
  });
}
const onServer = (id: string) => linesOf(on.backend.store.videos.get(id)!.config);
const isOpen = (id?: string) => () => {
  const { data, isLoading } = editor().video;
  return !isLoading && data?.id && (!id || data.id === id) ? data : undefined;
};
async function open(id: string) {
  dispatch(actions.loadVideo({ videoId: id }));
  await until(isOpen(id));
}
const saves = () => on.sent('PATCH', /content\/video$/);
const text = (id: string, fields: Partial<TimelineItem> = {}) =>
  ({ id, type: 'text', ...fields }) as const;
const add = (id: string, more: object = {}) =>
  dispatch(actions.addToTimeline({ timelineItem: text(id), duration: 2, ...more }));

describe('a video', () => {
  test('is made, and what was done to it meanwhile is kept', async () => {
    on.backend.rules.add({ method: 'POST', path: PATH, delayMs: 30, times: 1 });
    dispatch(actions.startNewVideo({}));
    add('title');
    const { id } = await until(isOpen());
    expect(linesOf(config())).toEqual(['', 'title 0-2']);
    await until(() => !hasUnsavedChangesSelector(state()));
    expect(onServer(id!)).toEqual(['', 'title 0-2']);
    expect(editor().nextUndo?.video.id).toBe(id);
  });

  test('may be edited and left while its media come', async () => {
    stored('v1', ['a:text 0-4, film 4-8'], {}, { film: { cloudAssetId: 'gone' } });
    on.backend.rules.add({ path: '/api/common_services/cloud_asset', delayMs: 100 });
    dispatch(actions.loadVideo({ videoId: 'v1' }));
    await until(() => videoSeletor(state()));
    expect([editor().video.isLoading, editor().canvasItems.length]).toEqual([true, 1]);
    add('quick', { start: 9 });
    dispatch(cleanVideoEditor());
    await until(() => saves().length);
    await on.quiet();
    expect(onServer('v1')).toEqual(['a 0-4, film 4-8, quick 9-11']);
  });

  test('gets back what was still going up when it was left', async () => {
    stored('v1', ['t:text 0-4']);
    stored('v2', ['']);
    await open('v1');
    const film = { id: 'film', type: 'video' } as const;
    dispatch(actions.addToTimeline({ timelineItem: film, start: 4, duration: 3 }));
    const label = 'Uploading 7 %';
    const step = { timelineItemId: 'film', label, isProcessing: true, isDone: false };
    dispatch(setProcessingTimelineItemState(step));
    await open('v2');
    await until(() => saves().length);
    expect(onServer('v1')).toEqual(['t 0-4', '']);

    await open('v1');
    expect(linesOf(config())).toEqual(['t 0-4', 'film 4-7']);
    expect(editor().processingTimelineItems).toMatchObject([{ label }]);

    await open('v2');
    dispatch(actions.completeLeftItem({ timelineItemId: 'film', changes: { cloudAssetId: 'x' } }));
    await until(() => onServer('v1')[1] === 'film 4-7');
    expect(on.backend.store.videos.get('v1')!.config.itemsMap.film.cloudAssetId).toBe('x');
    expect(linesOf(config())).toEqual(['']);
  });

  test('gets back into a group what was still going up there', async () => {
    stored('v1', ['t:text 0-4']);
    stored('v2', ['']);
    await open('v1');
    const film = { id: 'film', type: 'video' } as const;
    dispatch(actions.addToTimeline({ timelineItem: film, start: 1, duration: 3 }));
    const { config: grouped, groupId } = groupItems(config(), ['t', 'film'])!;
    dispatch(updateVideoConfig(grouped));
    await open('v2');
    dispatch(actions.completeLeftItem({ timelineItemId: 'film', changes: { cloudAssetId: 'x' } }));
    await until(() => on.backend.store.videos.get('v1')!.config.itemsMap.film);

    await open('v1');
    expect(linesOf(config(), { [groupId]: 'group' })).toEqual(['group 0-4']);
    const { itemsMap } = config();
    const inside = { ...config(), timelineLayers: itemsMap[groupId].timelineLayers! };
    expect(linesOf(inside)).toEqual(['t 0-4', 'film 1-4']);
  });

  test('keeps a file that came while it was opened, though it is left at once', async () => {
    stored('v1', ['t:text 0-4']);
    stored('v2', ['']);
    await open('v1');
    const film = { id: 'film', type: 'video' } as const;
    dispatch(actions.addToTimeline({ timelineItem: film, start: 4, duration: 3 }));
    await open('v2');
    await on.quiet();
    on.backend.rules.add({ method: 'GET', path: PATH, delayMs: 100, times: 1 });
    dispatch(actions.completeLeftItem({ timelineItemId: 'film', changes: { cloudAssetId: 'x' } }));
    dispatch(actions.loadVideo({ videoId: 'v1' }));
    await until(() => videoSeletor(state())?.id === 'v1');
    dispatch(cleanVideoEditor());
    await pause(150);
    await on.quiet();
    expect(onServer('v1')).toEqual(['t 0-4', 'film 4-7']);
  });

  test('opens without the items that are missing', async () => {
    stored('v1', ['t:text 0-4, gone:text 4-8']);
    delete on.backend.store.videos.get('v1')!.config.itemsMap.gone;
    await open('v1');
    expect(config().timelineLayers[0].timeline).toEqual(['t']);
    expect(editor().canvasItems).toMatchObject([{ timelineItemId: 't' }]);
  });

  test('that can’t be read says so, and nothing is saved', async () => {
    dispatch(actions.loadVideo({ videoId: 'nothing' }));
    await until(() => editor().video.loadingError);
    expect([editor().video.isLoading, editor().nextUndo]).toEqual([false, null]);
    await pause(100);
    expect(saves()).toEqual([]);
  });

  test('asked for last is the one that opens', async () => {
    stored('slow', ['a:text 0-4']);
    stored('quick', ['b:text 0-4']);
    on.backend.rules.add({ method: 'GET', path: PATH, delayMs: 80, times: 1 });
    dispatch(actions.loadVideo({ videoId: 'slow' }));
    await open('quick');
    await pause(120);
    expect(videoSeletor(state())?.id).toBe('quick');
  });

  test('is copied, and the copy goes on alone, without the vesk of its original', async () => {
    stored('v1', ['a:text 0-4'], { usedIn: [{ type: 'VESK_INTRO', id: 7 }] });
    dispatch(actions.cloneExistingVideo({ videoId: 'v1' }));
    const copy = await until(isOpen());
    expect(copy).toMatchObject({ clonedFromVideoId: 'v1', usedIn: [] });
    expect(copy.id).not.toBe('v1');
  });

  test('that a vesk has leaves no draft when it is only looked at', async () => {
    stored('v1', ['a:text 0-4'], { usedIn: [{ type: 'VESK_INTRO', id: 7 }] });
    dispatch(actions.cloneExistingVideo({ videoId: 'v1', isLook: true }));
    const { id } = await until(isOpen());
    const isDraft = () => on.backend.store.videos.get(id!)?.isDraft;
    const save = () =>
      new Promise<void>(onDone => void dispatch(actions.saveVideo({ isManual: true, onDone })));
    await save();
    expect(isDraft()).toBe(false);
    dispatch(updateTimelineItem({ id: 'a', text: 'Changed' }));
    await save();
    await save();
    expect(isDraft()).toBe(true);
  });
});

describe('saving', () => {
  beforeEach(async () => {
    stored('v1', ['a:text 0-4']);
    stored('v2', ['b:text 0-4']);
    await open('v1');
    // The look whether another tab has changed it; there is nothing to send.
    await until(() => on.sent('GET', /content\/video$/).length > 1);
    await on.quiet();
    expect(saves()).toEqual([]);
    on.backend.requestLog.clear();
  });

  test('keeps what another tab has changed, also after undo, and says what it overruled', async () => {
    const elsewhere = (lines: string[]) =>
      on.backend.store.videos.change('v1', { config: timelineOf(lines) });
    dispatch(updateTimelineItem({ id: 'a', end: 3 }));
    dispatch(addUndo({}));
    dispatch(actions.saveVideo({}));
    await until(() => !hasUnsavedChangesSelector(state()));
    elsewhere(['a:text 0-2, b:text 6-8']);
    add('c', { start: 9 });
    dispatch(addUndo({}));
    dispatch(actions.saveVideo({}));
    await until(() => onServer('v1')[0] === 'a 0-2, b 6-8, c 9-11');
    await until(() => !hasUnsavedChangesSelector(state()));
    expect(linesOf(config())).toEqual(['a 0-2, b 6-8, c 9-11']);
    expect(toast).toHaveBeenCalledTimes(1);
    dispatch(undo());
    dispatch(actions.saveVideo({}));
    await until(() => !hasUnsavedChangesSelector(state()));
    expect(onServer('v1')).toEqual(['a 0-2, b 6-8']);
  });

  test('answers whoever waits for it when a newer save takes its place', async () => {
    on.backend.rules.add({ method: 'PATCH', path: PATH, delayMs: 60, times: 1 });
    const onDone = jest.fn();
    add('first', { start: 5 });
    dispatch(actions.saveVideo({ delay: 0, isManual: true, onDone }));
    await until(() => saves().length);
    add('second', { start: 8 });
    dispatch(actions.saveVideo({}));
    await until(() => onDone.mock.calls.length);
    expect(onServer('v1')).toEqual(['a 0-4, first 5-7, second 8-10']);
  });

  test('waits for the last of many changes, and leaves out what has no file yet', async () => {
    for (const id of ['b', 'c', 'd']) {
      add(id, { start: 0 });
      dispatch(actions.saveVideo({}));
      await pause(20);
    }
    dispatch(actions.addToTimeline({ timelineItem: { id: 'film', type: 'video' } }));
    dispatch(actions.removeTimelineItem({ timelineItemId: 'c', fromTimeline: true }));
    expect(hasUnsavedChangesSelector(state())).toBe(true);
    await until(() => !hasUnsavedChangesSelector(state()));
    expect(saves()).toHaveLength(1);
    const { config: sent } = on.backend.store.videos.get('v1')!;
    expect(Object.keys(sent.itemsMap).sort()).toEqual(['a', 'b', 'd']);
    expect(linesOf(sent).join(' ')).not.toMatch(/film|c /);
  });

  test.each([
    ['another video', () => dispatch(actions.loadVideo({ videoId: 'v2' }))],
    ['a new one', () => dispatch(actions.startNewVideo({}))],
    ['nothing', () => dispatch(cleanVideoEditor())],
  ])('happens at once when the creator goes on to %s', async (_, leave) => {
    add('late', { start: 5 });
    dispatch(actions.saveVideo({}));
    leave();
    await until(() => saves().length);
    await on.quiet();
    expect(onServer('v1')).toEqual(['a 0-4, late 5-7']);
    expect(onServer('v2')).toEqual(['b 0-4']);
  });

  test('a video that is opened again at once has its last changes', async () => {
    on.backend.rules.add({ method: 'PATCH', path: PATH, delayMs: 100, times: 1 });
    add('late', { start: 5 });
    dispatch(actions.saveVideo({}));
    dispatch(actions.loadVideo({ videoId: 'v2' }));
    await open('v1');
    expect(linesOf(config())).toEqual(['a 0-4, late 5-7']);
    await until(() => !hasUnsavedChangesSelector(state()));
    expect(onServer('v1')).toEqual(['a 0-4, late 5-7']);
  });

  test('what the server didn’t take when a video was left is tried again, and never over later changes', async () => {
    on.backend.rules.add({ method: 'PATCH', path: PATH, status: 500, times: 7 });
    add('late', { start: 5 });
    dispatch(actions.saveVideo({}));
    dispatch(cleanVideoEditor());
    await until(() => onServer('v1')[0] === 'a 0-4, late 5-7');

    on.backend.rules.add({ method: 'PATCH', path: PATH, status: 500, times: 2 });
    await open('v1');
    add('later', { start: 8 });
    dispatch(actions.saveVideo({}));
    dispatch(cleanVideoEditor());
    await until(() => saves().length > 9);
    await open('v1');
    add('last', { start: 11 });
    dispatch(actions.saveVideo({}));
    await until(() => !hasUnsavedChangesSelector(state()));
    dispatch(cleanVideoEditor());
    await pause(100);
    await on.quiet();
    await open('v1');
    expect(linesOf(config())).toEqual(['a 0-4, late 5-7, later 8-10, last 11-13']);
  });

  test('a slow save never overwrites the next one', async () => {
    on.backend.rules.add({ method: 'PATCH', path: PATH, delayMs: 60, times: 1 });
    add('first', { start: 5 });
    dispatch(actions.saveVideo({ delay: 0 }));
    await until(() => saves().length);
    add('second', { start: 8 });
    dispatch(actions.saveVideo({ delay: 0, isManual: true }));
    expect(editor().video).toMatchObject({ isSaving: true, isAutoSaving: false });
    await until(() => !hasUnsavedChangesSelector(state()));
    await on.quiet();
    expect(onServer('v1')).toEqual(['a 0-4, first 5-7, second 8-10']);
  });

  test('is tried until it works, and shows as failed meanwhile', async () => {
    const [onDone, onError] = [jest.fn(), jest.fn()];
    on.backend.rules.add({ method: 'PATCH', path: PATH, status: 500, times: 5 });
    add('late', { start: 5 });
    dispatch(actions.saveVideo({ delay: 0, onDone, onError }));
    await until(() => editor().video.savingError);
    expect(hasUnsavedChangesSelector(state())).toBe(true);
    await until(() => !hasUnsavedChangesSelector(state()));
    expect(onServer('v1')).toEqual(['a 0-4, late 5-7']);
    expect([onDone, onError].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  });
});

test('drafts come page by page, none twice', async () => {
  for (let index = 0; index < 20; index += 1) stored(`v${index}`, ['']);
  const loaded = () => !editor().existingVideos.isLoading;
  dispatch(actions.loadExistingVideos());
  dispatch(actions.loadExistingVideosNextPage());
  await until(loaded);
  expect(editor().existingVideos).toMatchObject({ page: 0, hasMore: true });
  on.backend.rules.add({ path: `${PATH}/search`, status: 500, times: 5 });
  dispatch(actions.loadExistingVideosNextPage());
  await until(() => editor().existingVideos.loadingError);
  for (const page of [1, 2]) {
    dispatch(actions.loadExistingVideosNextPage());
    dispatch(actions.loadExistingVideosNextPage());
    await until(loaded);
    expect(editor().existingVideos.page).toBe(page);
  }
  const ids = editor().existingVideos.data!.map(({ id }) => id);
  expect([new Set(ids).size, ids.length, editor().existingVideos.hasMore]).toEqual([20, 20, false]);
});

test.each([
  ['shows what comes and goes, and ends at the end', 0, ['a', 'ac', 'bc', 'b']],
  ['on a busy machine shows nothing that is over by then', 1200, ['a', 'b']],
])('playing %s', async (_, busyMs, expected) => {
  const seen: string[] = [];
  const video = { ...getNewVideoData(), id: 'v1' };
  dispatch(setVideo({ ...video, config: timelineOf(['a 0-0.5, b 0.5-1.5', 'c 0.25-1']) }));
  dispatch(actions.refreshCanvas());
  const stop = on.app.subscribe(() => {
    const now = editor()
      .canvasItems.map(({ timelineItemId }) => timelineItemId)
      .join('');
    if (now !== seen.at(-1)) seen.push(now);
  });
  dispatch(actions.playVideo());
  for (const begin = Date.now(); Date.now() - begin < busyMs;);
  await until(() => !editor().isPlaying);
  stop();
  // The last one stays.
  expect(seen).toEqual(expected);
  expect(editor().currentSeconds).toBe(1.5);
});
