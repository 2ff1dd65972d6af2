import { beforeEach, expect, jest, test } from '@jest/globals';
import { getVideoContent } from '@/data/video_editor/lifecycle/videoContent';
import { getNewVideoData } from '@/data/video_editor/model/getNewVideoData';
import { timelineLayerAcceptByType } from '@/data/video_editor/model/layerAcceptGroups';
import { getLayersDuration, itemsOf } from '@/data/video_editor/placement/layers';
import { videoEditorSaga } from '@/data/video_editor/videoEditorSaga';
import { videoSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  addUndo,
  setVideo,
  updateAcceptTypesForTimelineLayersInConfig,
} from '@/data/video_editor/videoEditorSlice';
import { withCreator } from '@/test/withCreator';
import { moveInTime, moveToLayer } from '../timeline/moveByKeys';
import { copySelected, duplicateSelected, paste } from './copying';
import { cutSide, splitAtPlayhead } from './cutting';
import { groupSelection, ungroupSelection } from './groups';
import { stepBack, stepForward } from './history';
import { moveLayer } from './moveLayer';
import { placeNew } from './placeNew';
import { seek } from './playback';
import { removeSelection } from './removeItems';
import { select } from './selection';

jest.mock('@/core/tracking/consoleLines');

const on = withCreator(videoEditorSaga);
const editor = () => on.state().videoEditor;
const video = () => videoSeletor(on.state())!;

/** The same numbers at each run. */
function randomFrom(seed: number) {
  return (below: number) => {
    seed = (Math.imul(seed, 1_103_515_245) + 12_345) & 0x7fffffff;
    return Math.floor((seed / 0x80000000) * below);
  };
}

const news = [
  { type: 'video', width: 1080, height: 1920, cloudAssetId: 'film' },
  { type: 'image', width: 864, height: 1152, cloudAssetId: 'photo' },
  { type: 'gif', width: 300, height: 300, cloudAssetId: 'sticker' },
  { type: 'shape', width: 200, height: 200 },
  { type: 'audio', cloudAssetId: 'song' },
] as const;

function edit(random: (below: number) => number) {
  const pick = <Value>(from: readonly Value[]) => from[random(from.length)];
  const ids = video().config.timelineLayers.flatMap(({ timeline }) => timeline);
  const chosen = Array.from({ length: 1 + random(3) }, () => pick(ids)).filter(Boolean);
  seek(on.app, random(video().config.duration * 10) / 10);
  select(on.app, ...new Set(chosen));
  const edits = [
    () => placeNew(on.app, pick(news), { duration: 1 + random(80) / 10 }),
    () => splitAtPlayhead(on.app),
    () => cutSide(on.app, pick(['before', 'after'])),
    () => moveInTime(on.app, random(80) / 10 - 4),
    () => moveToLayer(on.app, pick(['up', 'down'])),
    () => chosen[0] && moveLayer(on.app, chosen[0], pick(['front', 'forward', 'backward', 'back'])),
    () => duplicateSelected(on.app),
    () => {
      copySelected(on.app);
      seek(on.app, random(100) / 10);
      paste(on.app);
    },
    () => groupSelection(on.app),
    () => ungroupSelection(on.app),
    () => ids.length > 12 && removeSelection(on.app),
    () => ids.length > 4 && removeSelection(on.app),
  ];
  pick(edits)();
}

function expectOrder() {
  const { timelineLayers, itemsMap, duration } = video().config;
  expect(duration).toBe(getLayersDuration({ timelineLayers, itemsMap }));
  for (const layer of timelineLayers) {
    const items = itemsOf(layer, itemsMap);
    const kinds = new Set(items.map(({ type }) => timelineLayerAcceptByType[type]));
    expect(kinds.size).toBeLessThan(2);
    if (items.length) expect([...kinds]).toEqual([editor().acceptTypesByTimelineLayerId[layer.id]]);
    for (const [index, { start, end }] of items.entries()) {
      expect(end).toBeGreaterThan(start);
      expect(start).toBeGreaterThanOrEqual(index ? items[index - 1].end - 1e-6 : 0);
    }
  }
}

beforeEach(() => {
  on.dispatch(setVideo({ ...getNewVideoData(), id: 'random' }));
  const { config } = video();
  on.dispatch(updateAcceptTypesForTimelineLayersInConfig({ config }));
  on.dispatch(addUndo({}));
});

test.each([1, 2, 3])(
  'after many edits no clip covers another one, and each step leads back to the byte (%i)',
  seed => {
    const random = randomFrom(seed);
    /** By the id of its step: the film as it is saved. */
    const saved = new Map<string, string>();
    const content = () => JSON.stringify(getVideoContent(video()));
    const go = (step: typeof stepBack) => {
      step(on.app);
      expect(content() === saved.get(editor().nextUndo!.id)).toBe(true);
    };
    const goAll = (step: typeof stepBack, stack: 'undoStack' | 'redoStack') => {
      while (editor()[stack].length > 0) {
        go(step);
        expectOrder();
      }
    };
    saved.set(editor().nextUndo!.id, content());
    for (let count = 1; count <= Number(process.env.RANDOM_EDITS ?? 80); count += 1) {
      if (random(6) === 0) go(stepBack);
      else if (random(8) === 0) go(stepForward);
      else edit(random);
      expectOrder();
      saved.set(editor().nextUndo!.id, content());
      if (count % 20 > 0) continue;
      goAll(stepBack, 'undoStack');
      goAll(stepForward, 'redoStack');
    }
  },
);
