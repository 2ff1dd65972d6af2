import type { Action } from '@reduxjs/toolkit';
import { beforeEach, expect, jest, test } from '@jest/globals';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { withCreator } from '@/test/withCreator';
import { groupItems } from './edits/groupItems';
import { ungroupItem } from './edits/ungroupItem';
import { getNewVideoData } from './model/getNewVideoData';
import type { TimelineItem, TimelineLayer, TimelineVideoConfig } from './timelineVideoRecords';
import * as actions from './videoEditorActions';
import { videoEditorSaga } from './videoEditorSaga';
import { videoSeletor } from './videoEditorSelectors';
import {
  addUndo,
  redo,
  setCopiedTimelineItem,
  setTrimTimelineItemMeta,
  setVideo,
  undo,
  updateAcceptTypesForTimelineLayersInConfig,
  updateTimelineItem,
  updateVideoConfig,
} from './videoEditorSlice';

jest.mock('@/core/tracking/consoleLines');

const { dispatch, state } = withCreator(videoEditorSaga);
const editor = () => state().videoEditor;
const config = () => videoSeletor(state())!.config;

beforeEach(() => {
  const video = { ...getNewVideoData(), id: 'v1', config: timelineOf(['a 0-4, b 4-8', 'c 0-8']) };
  dispatch(setVideo(video));
  const { config: opened } = video;
  dispatch(updateAcceptTypesForTimelineLayersInConfig({ config: opened }));
  dispatch(addUndo({}));
});

test('a cut item is whole again after undo', () => {
  const before = linesOf(config());
  dispatch(
    actions.splitTimelineItem({ timelineLayerId: 'layer0', timelineItemId: 'a', seconds: 1 }),
  );
  dispatch(addUndo({}));
  expect(config().timelineLayers[0].timeline).toHaveLength(3);
  dispatch(undo());
  expect(linesOf(config())).toEqual(before);
});

test('a clip cut and pasted while it goes up keeps all its parts', () => {
  dispatch(
    actions.splitTimelineItem({ timelineLayerId: 'layer1', timelineItemId: 'c', seconds: 3 }),
  );
  dispatch(setCopiedTimelineItem(config().itemsMap.c));
  dispatch(actions.pasteTimelineItem());
  dispatch(updateTimelineItem({ id: 'c', cloudAssetId: 'film' }));
  dispatch(actions.pasteTimelineItem());
  const films = Object.values(config().itemsMap).filter(({ cloudAssetId }) => cloudAssetId);
  expect(films).toHaveLength(4);
});

test('steps of every kind go back and forward, and an upload in between stays', () => {
  const cut = (timelineLayerId: string, timelineItemId: string, seconds: number) =>
    actions.splitTimelineItem({ timelineLayerId, timelineItemId, seconds });
  const trim = (timelineItemId: string) =>
    setTrimTimelineItemMeta({ timelineLayerId: 'layer0', timelineItemId });
  const replace = (changed?: { config: TimelineVideoConfig }) => updateVideoConfig(changed!.config);
  const lastGroup = () =>
    Object.values(config().itemsMap).findLast(({ type }) => type === 'group')!.id;
  const steps: (() => Action | Action[])[] = [
    () => cut('layer0', 'a', 2),
    () => [trim('b'), actions.trimTimelineItemEnd({ end: 6 })],
    () => [trim('b'), actions.trimTimelineItemStart({ start: 5 })],
    () => actions.addToTimeline({ timelineItem: { id: 'title', type: 'text' }, start: 1 }),
    () => [setCopiedTimelineItem(config().itemsMap.c), actions.pasteTimelineItem()],
    () => replace(groupItems(config(), ['c', 'title'])),
    () => updateTimelineItem({ id: lastGroup(), x: 100, rotation: 20 }),
    () => cut(layerOf(lastGroup()), lastGroup(), 3),
    () => replace(ungroupItem(config(), lastGroup())),
    () => [
      actions.removeTimelineItem({ timelineItemId: 'b', fromTimeline: true }),
      actions.removeEmptyTimelineLayers(),
      actions.updateVideoDuration(),
    ],
    () => actions.addToTimeline({ timelineItem: { id: 's', type: 'audio' }, start: 0 }),
    () => updateTimelineItem({ id: 's', volume: 0.5, end: 20 }),
  ];
  const layerOf = (id: string) =>
    config().timelineLayers.find(({ timeline }) => timeline.includes(id))!.id;
  const resolve = (layers: TimelineLayer[]): unknown =>
    layers.map(({ id, timeline }) => [id, timeline.map(item => ownLook(config().itemsMap[item]))]);
  const ownLook = (item: TimelineItem) => ({
    ...item,
    cloudAssetId: undefined,
    uploadOfItemId: undefined,
    timelineLayers: resolve(item.timelineLayers ?? []),
  });
  const shown = () => [config().duration, resolve(config().timelineLayers)];
  const states = [shown()];
  for (const step of steps) {
    for (const action of [step()].flat()) dispatch(action);
    // A paste has made its own step.
    if (editor().nextUndo?.video !== videoSeletor(state())) dispatch(addUndo({}));
    states.push(shown());
  }
  for (const before of states.slice(0, -1).reverse()) {
    dispatch(undo());
    expect(shown()).toEqual(before);
    if (before === states[5]) dispatch(updateTimelineItem({ id: 'c', cloudAssetId: 'film' }));
  }
  for (const after of states.slice(1)) {
    dispatch(redo());
    expect(shown()).toEqual(after);
  }
  const parts = Object.values(config().itemsMap).filter(({ cloudAssetId }) => cloudAssetId);
  expect(parts).toHaveLength(3);
});

test('a dragged item makes room where it is, and gives it back when it goes on', () => {
  const hover = (layer: string, seconds: number, mouseSeconds = seconds) => {
    const { timelineLayers } = config();
    dispatch(
      actions.timelineGhostItemHoverTimelineLayer({
        newGhostTimelineItemMeta: { timelineItemId: 'c', timelineLayerId: layer, seconds },
        mouseSeconds,
        hoverLayerDisplayItem: {
          type: 'layer',
          layer: timelineLayers.find(({ id }) => id === layer)!,
        },
      }),
    );
    return linesOf(config());
  };
  expect(hover('layer0', 0.5, 1)).toEqual(['c 0-8, a 8-12, b 12-16', '']);
  expect(hover('layer0', 14.5, 15)).toEqual(['a 0-4, b 4-8, c 14.5-22.5', '']);
  expect(hover('layer1', 3)).toEqual(['a 0-4, b 4-8', 'c 3-11']);
  dispatch(
    actions.timelineGhostItemHoverTimelineLayer({
      newGhostTimelineItemMeta: { timelineItemId: 'c', seconds: 3 },
      mouseSeconds: 3,
      hoverLayerDisplayItem: { type: 'placeholder', accept: ['visual'] },
    }),
  );
  expect(linesOf(config())).toEqual(['a 0-4, b 4-8', '']);
});
