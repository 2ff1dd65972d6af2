import { call, type SagaGenerator } from 'typed-redux-saga';
import { createVeskSaga } from '@/data/content/saving/createVeskSaga';
import { noteUpload } from '../uploads/lostUploads';
import type { IntroPipelineState } from './introPipelineState';
import { report, setStages, step } from './runRecords';

/** Gives the run its vesk, which the server may have to make first. */
export function* prepareVeskSaga(run: IntroPipelineState): SagaGenerator<void> {
  const { processId, introBefore } = run;
  if (run.veskId) {
    noteUpload({ veskId: run.veskId, processId, introBefore });
    return;
  }
  yield* report(run, 'prepare_vesk');
  const { id } = yield* step(run, 'prepare_vesk_failed', call(createVeskSaga, { processId }));
  yield* report(run, 'prepare_vesk_request_done');
  run.veskId = id;
  noteUpload({ veskId: id, processId, introBefore });
  run.trackingOptions.vesk_id = id;
  run.trackingMeta.veskId = id;
  yield* setStages(run);
  yield* report(run, 'prepare_vesk_done');
}
