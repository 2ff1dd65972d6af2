/*
 * Orders a smaller copy of an asset from the server, polls until it is made, then reads the
 * asset's record again and has its cache rebuilt. The open video's resolution decides which side
 * is asked for. Assets that already have a fitting file are passed over, and so are requests made
 * before. The inner generators share the ids and the resolution of the run that started them.
 */
import { call, delay, put, type SagaGenerator, select } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import {
  getCloudAsset,
  getResizeCloudAssetForResolutionTask,
  resizeCloudAssetForResolution,
} from '@/data/video_editor/assets/cloudAssetServices';
import {
  cloudAssetSelector,
  createCloudAssetCache,
  setCloudAsset,
} from '@/data/video_editor/assets/cloudAssetsSlice';
import { getTimelineItemsByCloudAssetIdSaga } from '@/data/video_editor/assets/usedAssets';
import { getErrorLogData } from '@/data/video_editor/model/getErrorLogData';
import { videoResolutionSeletor } from '@/data/video_editor/videoEditorSelectors';
import { createUuid } from '@/platform/random/createUuid';
import { getResizeTarget, getStorageForResolution } from './resizeTarget';
import { retried } from '@/core/workflows/retried';

const POLL_PAUSE_MS = 1000;
/**
 * Five minutes, so at most about 300 polls with a second between them.
 */
const LONGEST_MS = 300_000;

/**
 * By asset and side. Each is asked for once in a page's life: a copy that the server files under
 * another size would else be ordered again and again.
 */
const asked = new Set<string>();

/** Has the server make a copy of a film or large picture that fits the open video. */
export function* resizeCloudAssetForResolutionSaga({
  payload,
}: {
  payload: { cloudAssetId: string; processId?: string };
}): SagaGenerator<void> {
  const { cloudAssetId, processId = createUuid() } = payload;
  const name = 'resizeCloudAssetForResolutionSaga';
  const resolution = yield* select(videoResolutionSeletor);
  const cloudAsset = yield* select(cloudAssetSelector(cloudAssetId));
  if (!resolution || !cloudAsset) return;
  if (!cloudAsset.fileMeta?.width || !cloudAsset.fileMeta.height) {
    const event = `${name}: error - no width or height`;
    yield* put(logError({ event, processId, data: { cloudAssetId } }));
    return;
  }
  const target = getResizeTarget(resolution);
  // For a target height of 1080, a picture 1000 high gives its original and needs no copy, while
  // one 2160 high gives undefined and goes on. A film 1000 high also gives its original, but goes
  // on all the same.
  const storage = getStorageForResolution(cloudAsset, target);
  // Films get a copy in any case: it starts sooner, and plays where the original doesn't.
  if (storage && (storage !== cloudAsset.storage || cloudAsset.fileType !== 'video')) {
    const data = { resolution, cloudAsset };
    yield* put(log({ event: `${name}: no need to resize`, processId, data }));
    return;
  }
  const request = `${cloudAssetId} ${JSON.stringify(target)}`;
  if (asked.has(request)) return;
  // Noted before the first request goes out, so that a second action arriving during the wait is
  // turned away.
  asked.add(request);

  try {
    const data = { action: name, cloudAssetId, resolution: target };
    const answer = yield* retried(
      () => resizeCloudAssetForResolution({ cloudAssetId, resolution: target }),
      {
        errorContext: { processId, data },
      },
    );
    // A task that the server reports as failed gives false rather than an error. Its request stays
    // in `asked`, so it isn't ordered again.
    const isMade = yield* call(pollTask, answer.data.taskId);
    const event = `${name} polling: ${isMade ? 'done' : 'failed'}`;
    const record = { event, processId, data: { resolution, cloudAssetId } };
    yield* put(isMade ? log(record) : logError(record));
  } catch (error) {
    // After an error or a timeout, a later action may ask again.
    asked.delete(request);
    const data = { ...getErrorLogData(error), resolution, cloudAssetId };
    yield* put(logError({ event: `${name}: error`, processId, data }));
  }

  // An error in one round is logged and the next round tries again; only the timeout, thrown
  // outside the inner `try`, ends the polling with an error.
  function* pollTask(taskId: string): SagaGenerator<boolean> {
    const start = Date.now();
    while (true) {
      try {
        const { data } = yield* call(getResizeCloudAssetForResolutionTask, { taskId });
        const { status } = data.cloudAssetProcessingTask;
        if (status === 'FAILED') return false;
        if (status === 'DONE') {
          // Inside the `try`, so if fetching the new record fails, the next poll finds the task
          // done and fetches it again.
          yield* call(takeRendition);
          return true;
        }
      } catch (error) {
        const data = { ...getErrorLogData(error), resolution, cloudAssetId };
        yield* put(logError({ event: `${name}: polling error`, processId, data }));
      }
      // Checked after the poll, so a copy that is finished in the last round still counts.
      if (Date.now() - start > LONGEST_MS) throw new Error('Polling timeout');
      yield* delay(POLL_PAUSE_MS);
    }
  }

  function* takeRendition(): SagaGenerator<void> {
    const { data } = yield* call(getCloudAsset, { id: cloudAssetId });
    yield* put(setCloudAsset(data));
    const timelineItems = yield* call(getTimelineItemsByCloudAssetIdSaga, { cloudAssetId });
    // Sent as an action, so the cache is built in a task of its own and the polling doesn't wait
    // for it.
    yield* put(createCloudAssetCache({ processId, cloudAsset: data.cloudAsset, timelineItems }));
  }
}
