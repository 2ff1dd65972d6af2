/*
 * Takes the vesk in the editor from the creator's tap to its place in a quiz. The outer saga reads
 * the content first, queues it under the selected vesk number and waits for the outcome, so edits
 * made during the wait don't change what is sent. `saveQuizVesk` turns a failed upload or request
 * into an outcome with `isSaved: false`. From that outcome the outer saga picks the actions and
 * the one callback that follow.
 */
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/accounts/auth/authSelectors';
import { trackEvent } from '@/app/core/activity/appActivitySlice';
import {
  type postOrUpdateQuizVeskRequest,
  postOrUpdateVeskError,
  postOrUpdateVeskSuccess,
} from '@/content/create_vesk/createVeskActions';
import { createVeskSelector } from '@/content/create_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/content/create_vesk/introMediaProcessingStatus';
import { inTurn } from '@/content/creation/inTurn';
import { waitForIntroTask } from '@/content/creation/introRun';
import { showFailure } from '@/content/creation/showFailure';
import { EPlaylistSection } from '@/content/records/playlistRecords';
import type { VeskRecord } from '@/content/records/veskRecords';
import { veskQuestionSelector } from '@/content/vesk_question/veskQuestionSelectors';
import { veskSummaryCardsSelector } from '@/content/vesk_summary/veskSummarySelectors';
import { cleanEditAndCreateVeskState, newVeskCreated, setVesks } from '@/content/vesks/veskActions';
import { postAndUpdateVesk } from '@/content/vesks/veskApi';
import { selectedVeskNumberSelector, selectedVeskSelector } from '@/content/vesks/veskSelectors';
import { type PlaylistInWork, readPlaylistInWork } from './playlistSaves';
import type { quizEntries } from './quizEntries';
import { formatNewQuizVesk, formatStoredQuizVesk, type QuizVesk } from './quizVeskBody';

interface Outcome {
  /** The vesk as the server has it, also when a later save of it has failed. */
  vesk?: VeskRecord;
  /**
   * False with a `vesk` means that an earlier save got through and a later one didn't. False
   * without one means that no save of this turn has succeeded, even if the editor held a stored
   * vesk.
   */
  isSaved: boolean;
}

/** Saves the intro or a question of a quiz, a whole vesk at a time, and puts a new one into the quiz. */
export function quizVeskSaves(addToQuiz: ReturnType<typeof quizEntries>) {
  // Made once here and not inside the saga, so that the requests all go through the same `inTurn`
  // function and can be put in order.
  const saveInTurn = inTurn(saveQuizVesk);

  return function* postAndUpdateQuizVesk({
    payload: { playlistSection, callback, onError },
  }: ReturnType<typeof postOrUpdateQuizVeskRequest>) {
    const veskNumber = yield* select(selectedVeskNumberSelector);
    const content = yield* call(readQuizVesk);
    const end = yield* call(saveInTurn, veskNumber, { content, callback, onError });
    if (!end) return;

    const { vesk, isSaved } = end.outcome;
    // The creator may have moved on to another vesk during the save. The editor then belongs to
    // that one and must be neither marked nor cleared.
    const isShown = (yield* select(selectedVeskNumberSelector)) === veskNumber;
    if (!vesk || !isSaved) {
      // The next try then changes this vesk and makes no second one.
      if (vesk) yield* put(newVeskCreated({ veskNumber, vesk }));
      if (isShown) yield* put(postOrUpdateVeskError());
      end.last.onError?.();
      return;
    }
    // The id is the one read at the tap, so changing a question that was already stored sends no
    // event.
    if (!content.stored?.id && playlistSection === EPlaylistSection.BODY) {
      yield* put(trackEvent({ event: 'save_question', props: { quiz_id: vesk.id } }));
    }
    const { id, vesk_preview, cover_url, subject } = vesk;
    const entry = { id, vesk_preview, cover_url, subject, playlist_section: playlistSection };
    // `content.quiz` was read at the tap too: the vesk joins the quiz it was written for, even if
    // another one is open by now.
    yield* call(addToQuiz, content.quiz, entry);
    if (isShown) {
      yield* put(postOrUpdateVeskSuccess(vesk));
      yield* put(cleanEditAndCreateVeskState());
    }
    if ((yield* select(activeOrganizationSelector)).id === vesk.organization) {
      yield* put(setVesks([vesk]));
    }
    // A vesk that was saved after the creator left it reports through `onError`, although it is
    // stored and has been handed to its quiz.
    (isShown ? end.last.callback : end.last.onError)?.();
  };
}

type Content = QuizVesk & {
  stored: Partial<VeskRecord> | null;
  isIntroUploading: boolean;
  quiz: PlaylistInWork;
};

/** As it is at the tap. */
function* readQuizVesk(): SagaGenerator<Content> {
  const state = yield* select(createVeskSelector);
  const { veskName, description, veskIcon, veskSettings, introMedia } = state;
  const { cover, cover_url, linked_cover_url } = state;
  const covers = { cover, cover_url, linked_cover_url };
  return {
    vesk: { veskName, description, veskIcon, veskSettings, introMedia, ...covers },
    question: yield* select(veskQuestionSelector),
    cards: yield* select(veskSummaryCardsSelector),
    stored: yield* select(selectedVeskSelector),
    isIntroUploading: state.introMediaProcessingStatus.all !== EIntroMediaProcessingStatus.INACTIVE,
    quiz: yield* call(readPlaylistInWork),
  };
}

function* saveQuizVesk(content: Content, before?: Outcome): SagaGenerator<Outcome> {
  // The outcome before wins over the editor's copy: a second tap that read no stored vesk then
  // updates the one that the first tap has just created.
  const stored = before?.vesk ?? content.stored;
  try {
    // Waits inside the `try`, so that a failed upload ends as a failed save.
    const taskId = content.isIntroUploading ? yield* call(waitForIntroTask) : undefined;
    const body = stored?.id
      ? formatStoredQuizVesk(stored, content, taskId)
      : formatNewQuizVesk(content, content.quiz.organization, taskId);
    const { data } = yield* call(postAndUpdateVesk, body);
    // Elsewhere `vesk` names the vesk of a share: here it is the share's id.
    const { vesk: vesk_preview, ...saved } = data;
    return { vesk: { ...saved, vesk_preview }, isSaved: true };
  } catch (error) {
    yield* call(showFailure, stored?.id ? 'updateVeskSaga' : 'postVeskSaga', error);
    return { vesk: before?.vesk, isSaved: false };
  }
}
