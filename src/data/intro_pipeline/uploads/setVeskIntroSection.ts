import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { setVeskAvaitingEnhancements, trackEvent } from '@/core/activity/appActivitySlice';
import {
  clearIntroResults,
  setIntroTask,
  setIntroVideoMediaUri,
  setVeskIntroEdited,
} from '@/data/content/open_vesk/createVeskActions';
import { replaceIntro } from '@/data/content/intro/replaceIntro';
import { indexVesks, updateVeskSection } from '@/data/content/vesks/veskActions';
import { noteNewTask } from '../keptChoices';
import { type IntroPipelineState, isCurrentRun } from '../pipeline/introPipelineState';
import { report, step } from '../pipeline/runRecords';
import { retried } from '@/core/workflows/retried';

/** The task becomes the vesk's intro, also when the creator has left the vesk by now. */
export function* setVeskIntroSection(run: IntroPipelineState): SagaGenerator<void> {
  const { veskId, taskId, processId, introBefore } = run;
  if (!veskId || !taskId) throw new Error('There is no vesk or no video yet');
  yield* report(run, 'set_intro_section_request');
  const errorContext = { processId, data: { action: 'editVeskIntro', veskId, taskId } };
  const request = retried(() => replaceIntro(veskId, { task_id: taskId }, introBefore), {
    errorContext,
  });
  const section = yield* step(run, 'set_intro_section_failed', request);
  noteNewTask(veskId, taskId);
  yield* put(indexVesks({ veskIds: [veskId] }));
  yield* put(trackEvent({ event: 'save_story_section', props: { vesk_id: veskId } }));
  yield* put(updateVeskSection({ veskId, section }));
  if (yield* isCurrentRun(run)) yield* call(showArrived, run);
  yield* report(run, 'set_vesk_avaiting_enhancements');
  yield* put(setVeskAvaitingEnhancements({ veskId, isAvaitingEnhancements: true }));
  yield* report(run, 'set_vesk_avaiting_enhancements_done');
}

/** The intro that the vesk had until now gives way, with all that was made of it. */
function* showArrived({ introBefore, taskId, videoUri }: IntroPipelineState) {
  if (introBefore) {
    yield* put(clearIntroResults());
    yield* put(setIntroTask(taskId));
    yield* put(setIntroVideoMediaUri(videoUri ?? null));
  }
  yield* put(setVeskIntroEdited(true));
}
