import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector, playlistCopySelector } from './createPlaylistSelectors';
import { addVeskToQuiz, postPlaylist, updatePlaylist } from './createPlaylistSlice';
import {
  type postOrUpdateQuizVeskRequest,
  postOrUpdateVeskError,
  postOrUpdateVeskSuccess,
} from '@/data/content/open_vesk/createVeskActions';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { inTurn } from '@/data/content/saving/inTurn';
import { IntroNotUploaded, waitForIntroTask } from '@/data/content/saving/introRun';
import { showFailure } from '@/data/content/saving/showFailure';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { withOthersChanges } from '@/data/content/vesk_question/questionSaveSagas';
import { withStoredPicture } from '@/data/content/vesk_question/questionPicture';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import { veskSummaryCardsSelector } from '@/data/content/vesk_summary/veskSummarySelectors';
import {
  cleanEditAndCreateVeskState,
  newVeskCreated,
  setVesks,
} from '@/data/content/vesks/veskActions';
import { postAndUpdateVesk } from '@/data/content/vesks/veskApi';
import {
  selectedVeskNumberSelector,
  selectedVeskSelector,
} from '@/data/content/vesks/veskSelectors';
import { keepCopy } from './playlistSaves';
import { formatNewQuizVesk, formatStoredQuizVesk, type QuizVesk } from './quizVeskBody';

interface Outcome {
  /** The vesk as the server has it, also when a later save of it has failed. */
  vesk?: VeskRecord;
  isSaved: boolean;
}

/** Saves the intro or a question of a quiz, a whole vesk at a time, and puts a new one into the quiz. */
export function quizVeskSaves() {
  const saveInTurn = inTurn(saveQuizVesk);

  return function* postAndUpdateQuizVesk({
    payload: { playlistSection, callback, onError },
  }: ReturnType<typeof postOrUpdateQuizVeskRequest>) {
    const { playlistNumber } = yield* select(createPlaylistSelector);
    yield* keepCopy(playlistNumber, function* () {
      const veskNumber = yield* select(selectedVeskNumberSelector);
      const content = yield* call(readQuizVesk);
      const end = yield* call(saveInTurn, veskNumber, {
        workflow: 'postAndUpdateQuizVesk',
        content,
        callback,
        onError,
      });
      if (!end) return;

      const { vesk, isSaved } = end.outcome!;
      const isShown = (yield* select(selectedVeskNumberSelector)) === veskNumber;
      if (!vesk || !isSaved) {
        // The next try then changes this vesk and makes no second one.
        if (vesk) yield* put(newVeskCreated({ veskNumber, vesk }));
        if (isShown) yield* put(postOrUpdateVeskError());
        end.last.onError?.();
        return;
      }
      yield* call(addToQuiz, playlistNumber, vesk, playlistSection);
      if (isShown) {
        yield* put(postOrUpdateVeskSuccess(vesk));
        yield* put(cleanEditAndCreateVeskState());
      }
      if ((yield* select(activeOrganizationSelector)).id === vesk.organization) {
        yield* put(setVesks([vesk]));
      }
      (isShown ? end.last.callback : end.last.onError)?.();
    });
  };
}

/** The quiz that the vesk was written for, also when it was left since. */
function* addToQuiz(playlistNumber: number, vesk: VeskRecord, playlist_section: EPlaylistSection) {
  const quiz = yield* select(playlistCopySelector(playlistNumber));
  const { id, vesk_preview, cover_url, subject } = vesk;
  if (!quiz) return;
  const entry = { id, vesk_preview, cover_url, subject, playlist_section };
  yield* put(addVeskToQuiz({ playlistNumber, entry }));
  // The quiz has it already, and shows its new name.
  if (quiz.selectedVesks.some(each => each.id === id)) return;
  if (playlist_section === EPlaylistSection.BODY) {
    yield* put(trackEvent({ event: 'save_question', props: { quiz_id: id } }));
  }
  const save = quiz.editedPlaylist?.id ? updatePlaylist : postPlaylist;
  yield* put(save(playlistNumber));
}

type Content = QuizVesk & {
  stored: Partial<VeskRecord> | null;
  isIntroUploading: boolean;
  organization: Partial<OrganizationRecord>;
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
    organization: yield* select(activeOrganizationSelector),
  };
}

function* saveQuizVesk(content: Content, before?: Outcome): SagaGenerator<Outcome> {
  const stored = before?.vesk ?? content.stored;
  try {
    const taskId = content.isIntroUploading ? yield* call(waitForIntroTask) : undefined;
    const complete = yield* call(withStoredPicture, content.question);
    const question =
      stored?.id && !before && !complete.skipped
        ? yield* call(
            withOthersChanges,
            stored.id,
            complete,
            formatQuestionFromServer(sectionOf(stored, ESectionType.QUESTION)),
          )
        : complete;
    const { linked_cover_url } = content.vesk;
    const isCover = linked_cover_url === content.question.media?.image_url;
    const vesk = {
      ...content.vesk,
      linked_cover_url: isCover ? (complete.media?.image_url ?? null) : linked_cover_url,
    };
    const body = stored?.id
      ? formatStoredQuizVesk(stored, { ...content, vesk, question }, taskId)
      : formatNewQuizVesk({ ...content, vesk, question }, content.organization, taskId);
    const { data } = yield* call(postAndUpdateVesk, body);
    // Elsewhere `vesk` names the vesk of a share: here it is the share's id.
    const { vesk: vesk_preview, ...saved } = data;
    return { vesk: { ...saved, vesk_preview }, isSaved: true };
  } catch (error) {
    const workflow = stored?.id ? 'updateVeskSaga' : 'postVeskSaga';
    if (error instanceof IntroNotUploaded) {
      yield* put(logError({ event: `${workflow}: error`, error }));
    } else yield* call(showFailure, workflow, error);
    return { vesk: before?.vesk, isSaved: false };
  }
}
