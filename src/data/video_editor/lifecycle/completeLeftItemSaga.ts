import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { cloudAssetSelector } from '@/data/video_editor/assets/cloudAssetsSlice';
import type { completeLeftItem } from '@/data/video_editor/videoEditorActions';
import { getVideoService } from '@/data/video_editor/videoServices';
import { leftVideos } from './saveVideoSaga';
import { sendInTurn } from './sendInTurn';
import { getVideoContent } from './videoContent';
import { returnItem, waitingItems } from './waitingItems';
import { retried } from '@/core/workflows/retried';

/** The file of an item has come after its video was left: the server gets both together. */
export function* completeLeftItemSaga({
  payload: { timelineItemId, changes },
}: Pick<ReturnType<typeof completeLeftItem>, 'payload'>): SagaGenerator<void> {
  const asset = yield* select(cloudAssetSelector(changes.cloudAssetId));
  const ids: string[] = [];
  for (const [id, waiting] of waitingItems) {
    // Copies wait for the same file.
    const { uploadOfItemId = id, ...old } = waiting.item;
    if (uploadOfItemId !== timelineItemId) continue;
    const item = { ...old, ...changes };
    // A picture that has learned to talk is as long as its film.
    const seconds = old.type !== item.type && asset?.fileMeta.duration;
    if (seconds) item.end = item.start + seconds;
    waitingItems.set(id, { ...waiting, item, step: undefined });
    ids.push(id);
  }
  const videoId = waitingItems.get(ids[0])?.videoId;
  if (!videoId) return;
  /** Those that the video hasn't got by being opened again. */
  const getWaiting = () => ids.flatMap(id => waitingItems.get(id) ?? []);
  try {
    yield* retried(async () => {
      const { video } = (await getVideoService({ id: videoId })).data;
      if (!video || getWaiting().length === 0) return;
      const left = leftVideos.get(videoId);
      const latest = { ...video, ...left };
      const config = getWaiting().reduce(returnItem, latest.config);
      const update = getVideoContent({ ...latest, config });
      await sendInTurn({ filters: { id: videoId }, update });
      if (leftVideos.get(videoId) === left) leftVideos.delete(videoId);
    });
    for (const id of ids) waitingItems.delete(id);
  } catch (error) {
    yield* put(logError({ event: 'completeLeftItemSaga: error', data: { timelineItemId }, error }));
  }
}
