import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { InQuiz } from '@/data/content/open_playlist/inQuiz';
import { sectionOf, ESectionType } from '@/data/content/records/veskRecords';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { updateVeskSection, veskSectionDeleted } from '@/data/content/vesks/veskActions';
import * as veskApi from '@/data/content/vesks/veskApi';
import {
  isSelectedVeskSelector,
  selectedVeskSelector,
  storedVeskSelector,
} from '@/data/content/vesks/veskSelectors';
import { formatQuestionSection } from './formatQuestionToServer';
import { mergeQuestions } from './mergeQuestions';
import { withStoredPicture } from './questionPicture';
import { saveQuizQuestion } from './saveQuizQuestion';
import { veskQuestionSelector } from './veskQuestionSelectors';
import { clearQuestions, questionSaved, setCreatedQuestion } from './veskQuestionSlice';
import type { VeskQuestionState } from './veskQuestionState';
import type { SavedQuestion } from './withStoredIds';

export function* editVeskQuestionSaga(
  veskId: number,
  question: VeskQuestionState,
  loaded?: VeskQuestionState | null,
  inQuiz?: InQuiz,
): SagaGenerator<SavedQuestion> {
  const complete = yield* call(withStoredPicture, question);
  const now = loaded?.isCreated ? (yield* call(veskApi.fetchVesk, veskId)).data : null;
  const stored = formatQuestionFromServer(sectionOf(now, ESectionType.QUESTION));
  const { merged: sent, overwritten } = mergeQuestions(loaded ?? stored, stored, complete);
  const section = inQuiz
    ? yield* call(saveQuizQuestion, veskId, sent)
    : (yield* call(veskApi.editVeskQuestion, veskId, formatQuestionSection(sent))).data;
  yield* call(tellOverwritten, (yield* select(storedVeskSelector(veskId)))?.subject, overwritten);
  if (!inQuiz) {
    yield* put(trackEvent({ event: 'save_question_section', props: { vesk_id: veskId } }));
  }
  const saved = { sent, section };
  const shownBefore = sectionOf(yield* select(selectedVeskSelector), ESectionType.QUESTION);
  yield* put(updateVeskSection({ veskId, section }));
  if (yield* select(isSelectedVeskSelector(veskId))) {
    yield* put(questionSaved({ ...saved, shown: question, loaded: shownBefore }));
  }
  return saved;
}

export function* deleteVeskQuestionSaga(veskId: number): SagaGenerator<void> {
  try {
    yield* call(veskApi.deleteVeskQuestion, veskId);
  } catch (error) {
    // The editor has taken the mark away before the answer.
    if (yield* select(isSelectedVeskSelector(veskId))) yield* put(setCreatedQuestion(true));
    throw error;
  }
  yield* put(trackEvent({ event: 'delete_question_section', props: { vesk_id: veskId } }));
  yield* put(veskSectionDeleted({ veskId, type: ESectionType.QUESTION }));
  if (!(yield* select(isSelectedVeskSelector(veskId)))) return;
  // Without an id it is a new question, begun since.
  const isStillShown = (yield* select(veskQuestionSelector)).id !== undefined;
  yield* put(isStillShown ? clearQuestions() : setCreatedQuestion(false));
}
