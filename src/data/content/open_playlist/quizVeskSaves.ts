import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import {
  activeOrganizationSelector,
  organizationsListSelector,
} from '@/data/accounts/auth/authSelectors';
import {
  type postOrUpdateQuizVeskRequest,
  postOrUpdateVeskError,
  postOrUpdateVeskSuccess,
} from '@/data/content/open_vesk/createVeskActions';
import {
  createVeskSelector,
  introMediaProcessingStatusSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { EPlaylistSection, type PlaylistRecord } from '@/data/content/records/playlistRecords';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import { untilSaved } from '@/data/content/saving/untilSaved';
import { waitForIntroTask } from '@/data/content/saving/introRun';
import { type KeptSave, keptSavesSelector, thingOf } from '@/data/content/saving/keptSaves';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { isQuestionUnsavedSelector } from '@/data/content/saving/unsavedVeskParts';
import { withStoredPicture } from '@/data/content/vesk_question/questionPicture';
import { withOthersChanges } from '@/data/content/vesk_question/questionSaveSagas';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import { withStoredIds } from '@/data/content/vesk_question/withStoredIds';
import { questionSaved } from '@/data/content/vesk_question/veskQuestionSlice';
import type { VeskQuestionState } from '@/data/content/vesk_question/veskQuestionState';
import { veskSummaryCardsSelector } from '@/data/content/vesk_summary/veskSummarySelectors';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import {
  cleanEditAndCreateVeskState,
  newVeskCreated,
  setVesks,
  updateSelectedVesk,
} from '@/data/content/vesks/veskActions';
import { postAndUpdateVesk } from '@/data/content/vesks/veskApi';
import {
  selectedVeskNumberSelector,
  selectedVeskSelector,
} from '@/data/content/vesks/veskSelectors';
import { editedPlaylistSelector } from './createPlaylistSelectors';
import { toShares } from './playlistBody';
import { copyOf, type SelectedVeskEntry } from './playlistCopy';
import { type NewPlaylist, newPlaylistSelector, type playlistPosts } from './playlistPosts';
import { formatNewQuizVesk, formatStoredQuizVesk, type QuizVesk } from './quizVeskBody';

/** The vesk and its quiz as they are at the tap. */
export interface TypedQuizVesk extends QuizVesk {
  veskNumber: number;
  stored: Partial<VeskRecord> | null;
  /** The question as it was loaded. */
  loaded: VeskQuestionState;
  taskId?: string;
  /** Without an id it is posted with its first vesk. */
  quiz: NewPlaylist & { id?: number; shares?: PlaylistRecord['vesk_shares'] };
}

type Request = ReturnType<typeof postOrUpdateQuizVeskRequest>;
type Root = Parameters<typeof newPlaylistSelector>[0] &
  Parameters<typeof isQuestionUnsavedSelector>[0];

/** Saves the intro or a question of a quiz, a whole vesk at a time, and puts a new one into the quiz. */
export function quizVeskSaves(post: ReturnType<typeof playlistPosts>) {
  return function* postAndUpdateQuizVesk(request: Request) {
    const { playlistSection, cover, typed, onError } = request.payload;
    let content = typed ?? (yield* select(quizVeskSelector));
    try {
      if (!typed && (yield* select(isIntroBegunSelector))) {
        content = { ...content, taskId: yield* call(waitForIntroTask) };
      }
    } catch (error) {
      // Who waits for the upload has told, or has given it up.
      yield* put(logError({ event: 'postAndUpdateQuizVesk: error', error }));
      onError?.();
      return;
    }
    const { veskNumber, stored, quiz } = content;
    const isQuestion = playlistSection === EPlaylistSection.BODY;
    const workflow = 'postAndUpdateQuizVesk';
    const end = yield* untilSaved(workflow, keptQuizVesk(request, content), send, toSend);
    if (!end) return;

    const { saved: vesk, isSaved } = end;
    const { callback, onError: onEnd, typed: last = content } = payloadOf(end.last);
    const isShown = (yield* select(selectedVeskNumberSelector)) === veskNumber;
    if (!vesk || !isSaved) {
      // The next try then changes this vesk and makes no second one.
      if (vesk) yield* put(newVeskCreated({ veskNumber, vesk }));
      if (isShown) yield* put(postOrUpdateVeskError());
      onEnd?.();
      return;
    }
    if (isQuestion && !stored?.id) {
      yield* put(trackEvent({ event: 'save_question', props: { quiz_id: vesk.id } }));
    }
    yield* call(addToQuiz, quiz, vesk, playlistSection, cover);
    if (isShown) {
      yield* put(postOrUpdateVeskSuccess(vesk));
      if (isQuestion) yield* call(showSaved, vesk, last.question);
      else yield* put(cleanEditAndCreateVeskState());
    }
    if ((yield* select(activeOrganizationSelector)).id === vesk.organization) {
      yield* put(setVesks([vesk]));
    }
    // Who has written on meanwhile stays with it.
    const isDone = isShown && !(yield* select(isQuestionUnsavedSelector));
    (isDone ? callback : onEnd)?.();
  };

  /** The quiz that the vesk was written for, also when it was left since. */
  function* addToQuiz(
    quiz: TypedQuizVesk['quiz'],
    { id: veskId, cover_url, subject }: VeskRecord,
    playlist_section: EPlaylistSection,
    cover?: string | null,
  ) {
    const entry = { id: veskId, cover_url, subject, playlist_section };
    let { id, shares = [] } = quiz;
    if (!id) {
      // Until it is posted it may have got another name.
      const now = yield* select(newPlaylistSelector);
      const newest = now.playlistNumber === quiz.playlistNumber ? now : quiz;
      const selectedVesks = withEntry(newest.selectedVesks, entry);
      const linkedCoverUrl = cover ?? newest.linkedCoverUrl;
      const posted = yield* call(post, { ...newest, selectedVesks, linkedCoverUrl });
      if (!posted || posted.vesk_shares.some(({ vesk }) => vesk === veskId)) return;
      ({ id, vesk_shares: shares } = posted);
    }
    const before = (yield* select(playlistItemSelector(id)))?.vesk_shares ?? shares;
    const entries = withEntry(copyOf({ vesk_shares: before }).selectedVesks, entry);
    const changes = {
      vesk_shares: toShares(entries, before),
      ...(cover && { linked_cover_url: cover }),
    };
    yield* put(patchPlaylist(id, changes, { vesk_shares: before }));
  }
}

/** The next save changes this vesk, with what was written since. */
function* showSaved(vesk: VeskRecord, sent: VeskQuestionState): SagaGenerator<void> {
  const loaded = sectionOf(yield* select(selectedVeskSelector), ESectionType.QUESTION);
  yield* put(updateSelectedVesk(vesk));
  const section = sectionOf(vesk, ESectionType.QUESTION);
  if (section) yield* put(questionSaved({ sent, shown: sent, section, loaded }));
}

/** One that is there already shows its new name. */
const withEntry = (entries: SelectedVeskEntry[], entry: SelectedVeskEntry) =>
  entries.some(({ id }) => id === entry.id)
    ? entries.map(each => (each.id === entry.id ? { ...each, ...entry } : each))
    : [...entries, entry];

const NAME_LENGTH = 40;
const firstWords = (text: string) => [...text.trim()].slice(0, NAME_LENGTH).join('');

const isIntroBegunSelector = (state: Root) =>
  introMediaProcessingStatusSelector(state).all !== EIntroMediaProcessingStatus.INACTIVE;

/** A question bears its first words as its name. */
export function quizVeskSelector(state: Root): TypedQuizVesk {
  const { description, veskIcon, veskSettings, introMedia, ...shown } = createVeskSelector(state);
  const question = veskQuestionSelector(state);
  const veskName = question.skipped ? shown.veskName : firstWords(question.text);
  const { cover, cover_url, linked_cover_url } = shown;
  const covers = { cover, cover_url, linked_cover_url };
  const stored = selectedVeskSelector(state);
  const unsaved = keptSavesSelector(state)[`${thingOf('vesk', stored?.id)}: quiz`];
  const { id, vesk_shares: shares, ...edited } = editedPlaylistSelector(state) ?? {};
  // A link may have led to a quiz of another organization: its questions belong there, too.
  const organization = organizationsListSelector(state).find(
    each => each.id === edited.organization,
  );
  return {
    vesk: { veskName, description, veskIcon, veskSettings, introMedia, ...covers },
    question,
    cards: veskSummaryCardsSelector(state),
    stored,
    veskNumber: selectedVeskNumberSelector(state),
    loaded: {
      ...formatQuestionFromServer(sectionOf(stored, ESectionType.QUESTION)),
      ...(unsaved as KeptSave<{ questionState: VeskQuestionState }> | undefined)?.base
        ?.questionState,
    },
    quiz: { ...newPlaylistSelector(state), ...(organization && { organization }), id, shares },
  };
}

export function keptQuizVesk({ type, payload }: Request, typed: TypedQuizVesk): KeptSave {
  const { stored, veskNumber, quiz, question, loaded } = typed;
  const isQuestion = payload.playlistSection === EPlaylistSection.BODY;
  return {
    id: `${thingOf('vesk', stored?.id, veskNumber)}: quiz`,
    parts: [isQuestion ? 'question' : 'story'],
    name: quiz.subject,
    typed: isQuestion ? { questionState: question } : {},
    base: { questionState: loaded },
    again: { type, payload: { ...payload, typed } } as Request,
  };
}

const payloadOf = ({ again }: KeptSave) => (again as Request).payload;
const send = (kept: KeptSave) => saveQuizVesk(payloadOf(kept).typed!);

/** A later version changes the vesk that the one before has made, and its question. */
function toSend(newer: KeptSave, sent: KeptSave, stored: VeskRecord): KeptSave {
  const section = sectionOf(stored, ESectionType.QUESTION);
  const { question: before } = payloadOf(sent).typed!;
  const withIds = (question: VeskQuestionState) =>
    section ? withStoredIds(question, { sent: before, section }) : question;
  const { type, payload } = newer.again as Request;
  const question = withIds(payload.typed!.question);
  const typed = { ...payload.typed!, stored, question, loaded: withIds(before) };
  return { ...newer, again: { type, payload: { ...payload, typed } } as Request };
}

/** Answers the vesk as the server has it. */
function* saveQuizVesk(content: TypedQuizVesk): SagaGenerator<VeskRecord> {
  const { stored } = content;
  const complete = yield* call(withStoredPicture, content.question);
  const { merged: question, overwritten } =
    stored?.id && !complete.skipped
      ? yield* call(withOthersChanges, stored.id, complete, content.loaded)
      : { merged: complete, overwritten: [] };
  const { linked_cover_url } = content.vesk;
  const isCover = linked_cover_url === content.question.media?.image_url;
  const vesk = {
    ...content.vesk,
    linked_cover_url: isCover ? (complete.media?.image_url ?? null) : linked_cover_url,
  };
  const typed = { ...content, vesk, question };
  const body = stored?.id
    ? formatStoredQuizVesk(stored, typed, content.taskId)
    : formatNewQuizVesk(typed, content.quiz.organization, content.taskId);
  const { data } = yield* call(postAndUpdateVesk, body);
  yield* call(tellOverwritten, content.quiz.subject, overwritten);
  // Elsewhere `vesk` names the vesk of a share: here it is the share's id.
  const { vesk: vesk_preview, ...saved } = data;
  return { ...saved, vesk_preview };
}
