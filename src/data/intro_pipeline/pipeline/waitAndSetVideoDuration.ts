import { select, take, type SagaGenerator } from 'typed-redux-saga';
import { setVeskIntroDuration } from '@/data/content/open_vesk/createVeskActions';
import { introMediaDurationSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { type IntroPipelineState, isCurrentRun } from './introPipelineState';
import { report } from './runRecords';

/** The length of the video, for the records alone. The player of the intro step may tell it late. */
export function* waitAndSetVideoDuration(run: IntroPipelineState): SagaGenerator<void> {
  const start = Date.now();
  while (!run.videoMeta.duration && (yield* isCurrentRun(run))) {
    run.videoMeta.duration = (yield* select(introMediaDurationSelector)) ?? undefined;
    if (!run.videoMeta.duration) yield* take(setVeskIntroDuration);
  }
  const metrics = { videoDuration: run.videoMeta.duration };
  const data = { waitTs: Date.now() - start };
  yield* report(run, 'waitAndSetVideoDuration: set video duration', { data, metrics });
}
