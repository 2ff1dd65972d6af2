/*
 * Keeps at most one load of the list of existing videos running. The loop waits for the next
 * action that concerns the list, decides whether a running load may go on, and forks
 * loadExistingVideosSaga instead of calling it, so that it goes on listening while the request is
 * under way. The load reads organization and page from the store and puts its result or its error
 * back there.
 */
import { cancel, fork, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import type { Task } from 'redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { getErrorLogData } from '@/data/video_editor/model/getErrorLogData';
import {
  cloneExistingVideo,
  loadExistingVideos,
  loadExistingVideosNextPage,
  loadVideo,
  startNewVideo,
} from '@/data/video_editor/videoEditorActions';
import { existingVideosPageSelector } from '@/data/video_editor/videoEditorSelectors';
import {
  applyExistingVideosDtResult,
  cleanVideoEditor,
  setExistingVideosError,
} from '@/data/video_editor/videoEditorSlice';
import { searchVideosService } from '@/data/video_editor/videoServices';
import { createUuid } from '@/platform/random/createUuid';
import { retried } from '@/core/workflows/retried';

/** One page at a time; whatever empties the list also ends what is on its way into it. */
export function* existingVideosSaga(): SagaGenerator<void> {
  let load: Task | undefined;
  while (true) {
    const action = yield* take([
      loadExistingVideos,
      loadExistingVideosNextPage,
      startNewVideo,
      loadVideo,
      cloneExistingVideo,
      cleanVideoEditor,
    ]);
    const isNextPage = loadExistingVideosNextPage.match(action);
    // A next page asked for during a load is ignored; without this, the lines below would cancel
    // that load and start over.
    if (isNextPage && load?.isRunning()) continue;
    // Cancelling a load that has ended does nothing. One that still runs skips its catch block, so
    // it leaves neither a result nor an error in the store.
    if (load) yield* cancel(load);
    const isAsked = isNextPage || loadExistingVideos.match(action);
    load = isAsked ? yield* fork(loadExistingVideosSaga) : undefined;
  }
}

function* loadExistingVideosSaga(): SagaGenerator<void> {
  const processId = createUuid();
  try {
    const { id: orgId } = yield* select(activeOrganizationSelector);
    const page = yield* select(existingVideosPageSelector);
    yield* put(log({ event: 'loadExistingVideosSaga: start', processId, data: { orgId, page } }));
    const errorContext = { processId, data: { action: 'loadExistingVideosSaga' } };
    const query = { filters: { orgId, isDraft: true }, page, sort: { updateDate: -1 } } as const;
    const { data } = yield* retried(() => searchVideosService(query), { errorContext });
    yield* put(applyExistingVideosDtResult(data));
  } catch (error) {
    const { errorMessage, errorStack } = getErrorLogData(error);
    const data = { errorMessage, errorStack, errorResponse: describeError(error).body };
    yield* put(logError({ event: 'loadExistingVideosSaga: error', processId, data, error }));
    yield* put(setExistingVideosError(error));
  }
}
