import { call, type SagaGenerator } from 'typed-redux-saga';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { exportAudio } from '@/data/uploads/video_editor_bridge/exportAudio';
import { exportVideo } from '@/data/uploads/video_editor_bridge/exportVideo';
import type { IntroPipelineState } from './introPipelineState';
import { durations } from './durations';
import { report, reportError, setStages } from './runRecords';

const { PROCESSING, SUCCESS, ERROR } = EIntroMediaProcessingStatus;

/** Counts the videos that the creator has finished in the editor. */
let edits = 0;

/** The editor exports only its newest video: whoever comes too late would get another one. */
export const nextEdit = () => (edits += 1);

const kinds = {
  audio: { event: 'exportAudio', stage: 'audioExport', time: 'audio_exporting' },
  video: { event: 'exportVideo', stage: 'videoExport', time: 'video_exporting' },
} as const;

function* exportFile(
  run: IntroPipelineState,
  kind: keyof typeof kinds,
  fetchFile: () => Promise<{ audioUri?: string; videoUri?: string }>,
): SagaGenerator<void> {
  const { event, stage, time } = kinds[kind];
  const start = Date.now();
  run.trackingMeta.startTs[time] = start;
  yield* report(run, `${event}Saga`);
  yield* setStages(run, { [stage]: PROCESSING });
  try {
    if (run.edit !== edits) throw new Error('The editor has another video by now');
    Object.assign(run, yield* call(fetchFile));
  } catch (error) {
    yield* setStages(run, { [stage]: ERROR });
    yield* reportError(run, `${event}Saga: error`, error);
    throw error;
  }
  const ms = Date.now() - start;
  run.trackingOptions[`${time}_ts`] = ms;
  yield* setStages(run, { [stage]: SUCCESS });
  const metrics = durations(event, ms, run.videoMeta);
  yield* report(run, `${event}Saga: done`, { metrics });
}

/** The sound is there sooner than the video; without it the subtitles wait for the video. */
export function* exportAudioSaga(run: IntroPipelineState): SagaGenerator<void> {
  try {
    yield* exportFile(run, 'audio', exportAudio);
  } catch {
    // Told already, and no reason to give up.
  }
}

export const exportVideoSaga = (run: IntroPipelineState) =>
  exportFile(run, 'video', async () => ({ videoUri: (await exportVideo()).videoUri }));
