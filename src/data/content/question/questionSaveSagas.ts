import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import type { InQuiz } from '@/data/content/open_playlist/inQuiz';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import { isChangedOnBoth, mergeFields } from '@/data/content/saving/mergeChanges';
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
  const { merged: sent, overwritten } = yield* call(withOthersChanges, veskId, complete, loaded);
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

/**
 * The question with what another device has changed of it. Answers belong together with their mark of
 * the right one: they are changed as a whole.
 */
function* withOthersChanges(
  veskId: number,
  question: VeskQuestionState,
  loaded?: VeskQuestionState | null,
): SagaGenerator<{ merged: VeskQuestionState; overwritten: UnsavedPart[] }> {
  const now = loaded?.isCreated ? (yield* call(veskApi.fetchVesk, veskId)).data : null;
  const section = sectionOf(now, ESectionType.QUESTION);
  if (!loaded || !section) return { merged: question, overwritten: [] };
  const partsOf = ({ type, text, media, answers, isMultiChoice }: VeskQuestionState) => ({
    type,
    text,
    media,
    answers,
    isMultiChoice,
  });
  const versions = [loaded, formatQuestionFromServer(section), question].map(partsOf);
  const [before, stored, here] = versions;
  return {
    merged: { ...question, ...mergeFields(before, stored, here) },
    overwritten: isChangedOnBoth(before, stored, here) ? ['question'] : [],
  };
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
