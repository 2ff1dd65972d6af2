/*
 * Changes or deletes the question of a stored vesk, first on the server and then in the stores.
 * Both sagas answer true when `storeSection` or `dropSection` accepted the result; on false they
 * leave the question in the editor as it is. A failed request is thrown on to the caller, and no
 * event is sent for it.
 */
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/app/core/activity/appActivitySlice';
import { setVeskQuestionEdited } from '@/content/create_vesk/createVeskActions';
import { dropSection, storeSection } from '@/content/creation/storeSection';
import { ESectionType } from '@/content/records/veskRecords';
import * as veskApi from '@/content/vesks/veskApi';
import { isSelectedVeskSelector } from '@/content/vesks/veskSelectors';
import { formatQuestionSection } from './formatQuestionToServer';
import { veskQuestionSelector } from './veskQuestionSelectors';
import { clearQuestions, questionSaved, setCreatedQuestion } from './veskQuestionSlice';
import type { VeskQuestionState } from './veskQuestionState';

export function* editVeskQuestionSaga(
  veskId: number,
  question: VeskQuestionState,
): SagaGenerator<boolean> {
  const { data: section } = yield* call(
    veskApi.editVeskQuestion,
    veskId,
    formatQuestionSection(question),
  );
  yield* put(trackEvent({ event: 'save_question_section', props: { vesk_id: veskId } }));
  if (!(yield* call(storeSection, veskId, section))) return false;
  // `sent` must be the very object that was saved: `mergeSavedQuestion` tells by identity whether
  // the question was edited in the meantime.
  yield* put(questionSaved({ sent: question, section }));
  yield* put(setVeskQuestionEdited(true));
  return true;
}

export function* deleteVeskQuestionSaga(veskId: number): SagaGenerator<boolean> {
  try {
    yield* call(veskApi.deleteVeskQuestion, veskId);
  } catch (error) {
    // The editor has taken the mark away before the answer.
    if (yield* select(isSelectedVeskSelector(veskId))) yield* put(setCreatedQuestion(true));
    throw error;
  }
  yield* put(trackEvent({ event: 'delete_question_section', props: { vesk_id: veskId } }));
  if (!(yield* call(dropSection, veskId, ESectionType.QUESTION))) return false;
  // Without an id it is a new question, begun since.
  const isStillShown = (yield* select(veskQuestionSelector)).id !== undefined;
  // A question with an id is taken for the deleted one and cleared. One without keeps its text and
  // only loses the created mark.
  yield* put(isStillShown ? clearQuestions() : setCreatedQuestion(false));
  return true;
}
