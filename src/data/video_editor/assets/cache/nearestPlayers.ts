import { all, call, delay, select, type SagaGenerator } from 'typed-redux-saga';
import { listShownItems, type ShownItem } from '@/data/video_editor/look/listShownItems';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import {
  currentSecondsWithIsPlayingSeletor,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { cloneCloudAssetCacheForTimelineItemSaga } from './cloneCloudAssetCacheSaga';
import { cloudAssetCacheByTimelineItemId, releaseCaches } from './cloudAssetCache';

/** Browsers hold some tens at most, and each one costs memory. */
const MOST_PLAYERS = 12;
/** A playhead that is dragged passes many clips. */
const REST_MS = 150;

/** Films and sounds that come soon, or were just there, before those further away. */
function sortClips(config: TimelineVideoConfig, seconds: number): TimelineItem[] {
  const distance = ({ start, end }: ShownItem) =>
    seconds < start ? start - seconds : Math.max(0, 2 * (seconds - end));
  return listShownItems(config, ({ type }) => type === 'video' || type === 'audio')
    .sort((a, b) => distance(a) - distance(b))
    .map(({ item }) => item);
}

/** Those among the items that get their player only when the playhead comes nearer. */
export function* findFarItems(): SagaGenerator<ReadonlySet<string>> {
  const config = yield* select(videoConfigSeletor);
  const seconds = yield* select(currentSecondsWithIsPlayingSeletor);
  const far = config ? sortClips(config, seconds).slice(MOST_PLAYERS) : [];
  return new Set(far.map(({ id }) => id));
}

/** Clips next to the playhead have players; what the others had is given back. */
export function* keepNearestPlayersSaga(): SagaGenerator<void> {
  yield* delay(REST_MS);
  const config = yield* select(videoConfigSeletor);
  if (!config) return;
  const seconds = yield* select(currentSecondsWithIsPlayingSeletor);
  const near = sortClips(config, seconds).slice(0, MOST_PLAYERS);
  releaseCaches(cloudAssetCacheByTimelineItemId, new Set(near.map(({ id }) => id)));
  yield* all(
    near
      .filter(({ id }) => !cloudAssetCacheByTimelineItemId[id])
      .map(timelineItem =>
        call(cloneCloudAssetCacheForTimelineItemSaga, { payload: { timelineItem } }),
      ),
  );
}
