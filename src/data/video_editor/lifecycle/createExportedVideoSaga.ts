/*
 * Has the server make an exported video from the payload of the action, with retries, and puts
 * either the result or the error into the store.
 */
import { put, type SagaGenerator } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import type { createExportedVideo } from '@/data/video_editor/videoEditorActions';
import { setExportedVideo, setExportedVideoError } from '@/data/video_editor/videoEditorSlice';
import { createExportedVideoService } from '@/data/video_editor/videoServices';
import { retried } from '@/core/workflows/retried';

export function* createExportedVideoSaga({
  payload,
}: Pick<ReturnType<typeof createExportedVideo>, 'payload'>): SagaGenerator<void> {
  yield* put(log({ event: 'createExportedVideoSaga: start' }));
  try {
    const errorContext = { data: { action: 'createExportedVideoSaga' } };
    const { data } = yield* retried(() => createExportedVideoService(payload), { errorContext });
    yield* put(setExportedVideo(data.exportedVideo));
    yield* put(log({ event: 'createExportedVideoSaga: done' }));
  } catch (error) {
    // The error ends here: whoever runs this saga sees it finish normally and learns of the
    // failure from the store or the log.
    yield* put(logError({ event: 'createExportedVideoSaga: error', data: { error }, error }));
    yield* put(setExportedVideoError(error));
  }
}
