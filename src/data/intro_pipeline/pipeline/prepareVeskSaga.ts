import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { addToQuiz } from '@/data/content/open_playlist/createPlaylistSlice';
import type { InQuiz } from '@/data/content/open_playlist/inQuiz';
import { createVeskSaga } from '@/data/content/saving/createVeskSaga';
import { noteUpload } from '../uploads/lostUploads';
import type { IntroPipelineState } from './introPipelineState';
import { report, setStages, step } from './runRecords';

/** Gives the run its vesk, which the server may have to make first. */
export function* prepareVeskSaga(run: IntroPipelineState, inQuiz?: InQuiz): SagaGenerator<void> {
  const { processId, introBefore, videoId, veskNumber } = run;
  if (run.veskId) {
    noteUpload({ veskId: run.veskId, processId, introBefore, videoId });
    return;
  }
  yield* report(run, 'prepare_vesk');
  const { id } = yield* step(
    run,
    'prepare_vesk_failed',
    call(createVeskSaga, { processId, veskNumber, inQuiz }),
  );
  yield* report(run, 'prepare_vesk_request_done');
  run.veskId = id;
  noteUpload({ veskId: id, processId, introBefore, videoId });
  // Ahead of its film: whoever opens the quiz sees what has become of it.
  if (inQuiz) yield* put(addToQuiz({ veskId: id, inQuiz }));
  run.trackingOptions.vesk_id = id;
  run.trackingMeta.veskId = id;
  yield* setStages(run);
  yield* report(run, 'prepare_vesk_done');
}
