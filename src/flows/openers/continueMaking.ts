import { createAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import { loadVeskHelperConfigs } from '@/core/activity/appActivitySlice';
import { getHomeScreen, resetTo, type RouteEntry } from '@/core/navigation/navigate';
import { screenInFront } from '@/core/navigation/screenInFront';
import { Routes } from '@/core/routes/Routes';
import { i18n } from '@/core/texts/i18n';
import {
  postPlaylist,
  resetCreatePlaylistState,
  setPlaylistToEdit,
  updatePlaylistSettings,
  updateSelectedVesks,
} from '@/data/content/open_playlist/createPlaylistSlice';
import type { NewPlaylist } from '@/data/content/open_playlist/playlistPosts';
import type { TypedQuizVesk } from '@/data/content/open_playlist/quizVeskSaves';
import {
  clearCreateVeskState,
  editVeskQuestion,
  editVeskSummary,
  postOrUpdateQuizVeskRequest,
} from '@/data/content/open_vesk/createVeskActions';
import { getInitialCreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { fetchPlaylist } from '@/data/content/playlists/playlistApi';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { type KeptSave, saveEnded } from '@/data/content/saving/keptSaves';
import { showFailure } from '@/data/content/saving/showFailure';
import { setSummaryCards } from '@/data/content/vesk_summary/veskSummarySlice';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { ALL_EXTENSIONS, fetchVesk } from '@/data/content/vesks/veskApi';
import { getIsInCreationStack, getIsInEditionStack } from '@/flows/starters/isInFlow';
import { EDeepLinkSection } from '@/flows/starters/stepRoutes';
import { toast } from '@/ui/toasts/toast';
import { openEditVesk } from './openVesk';

/** Something was half made when the app ended. As it is, it must not reach learners. */
export const isHalfMade = ({ isUnfinished, again }: KeptSave) =>
  isUnfinished === true &&
  (editVeskQuestion.match(again) ||
    editVeskSummary.match(again) ||
    postOrUpdateQuizVeskRequest.match(again) ||
    // Of a quiz there is only the name.
    (postPlaylist.match(again) && again.payload?.is_quiz === false));

/** Opens it where it was made. */
export const continueMaking = createAction<KeptSave>('CONTINUE_MAKING');

export function* continueMakingSaga({ payload: save }: ReturnType<typeof continueMaking>) {
  const { again } = save;
  if (getIsInCreationStack() || getIsInEditionStack()) {
    toast(i18n.t('unsavedWork.finishFirst'));
  } else if (postOrUpdateQuizVeskRequest.match(again)) {
    yield* call(openQuizQuestion, save, again.payload.typed!);
  } else if (postPlaylist.match(again)) {
    yield* call(openNewPlaylist, save, again.payload!);
  } else if (editVeskQuestion.match(again) || editVeskSummary.match(again)) {
    const isQuestion = editVeskQuestion.match(again);
    const { veskId } = again.payload;
    const section = isQuestion ? EDeepLinkSection.QUESTION : EDeepLinkSection.SUMMARY;
    if (veskId) openEditVesk({ veskId, section });
    else yield* call(openNewVesk, save, isQuestion);
  }
}

const openStep = (step: RouteEntry) => resetTo([getHomeScreen(), step]);

function* openNewVesk(save: KeptSave, isQuestion: boolean) {
  yield* put(loadVeskHelperConfigs());
  yield* put(clearCreateVeskState());
  yield* put(cleanEditAndCreateVeskState());
  yield* put(setVeskToEdit({ ...save.typed, selectedVesk: {} }));
  yield* put(saveEnded(save));
  const { StackName: name, VeskEditQuestion, CreateSummaryNotes } = Routes.CreateVeskStack;
  const screen = isQuestion ? VeskEditQuestion : CreateSummaryNotes;
  yield* call(openStep, { name, params: { screen, initial: false } });
}

function* openNewPlaylist(save: KeptSave, { selectedVesks, playlistSettings }: NewPlaylist) {
  yield* put(resetCreatePlaylistState());
  yield* put(updateSelectedVesks(selectedVesks));
  if (!playlistSettings.is_linear) yield* put(updatePlaylistSettings('is_linear'));
  yield* put(saveEnded(save));
  const { StackName: name, AddVesks: screen } = Routes.CreatePlaylistStack;
  yield* call(openStep, { name, params: { screen } });
}

function* openQuizQuestion(save: KeptSave, typed: TypedQuizVesk) {
  const { vesk, question, cards, stored, quiz } = typed;
  const isAskerInFront = yield* call(screenInFront);
  try {
    // Only a quiz that the server has takes questions.
    const { data: playlist } = yield* call(fetchPlaylist, quiz.id!);
    const selectedVesk = stored?.id
      ? (yield* call(fetchVesk, stored.id, { extend: ALL_EXTENSIONS })).data
      : {};
    if (!isAskerInFront()) return;
    yield* put(setPlaylists([playlist]));
    // With what else of it isn't saved yet.
    const quizAsLeft = yield* select(playlistItemSelector(playlist.id));
    yield* put(setPlaylistToEdit({ playlist: quizAsLeft ?? playlist }));
    yield* put(cleanEditAndCreateVeskState());
    const createVeskState = { ...getInitialCreateVeskState(), ...vesk };
    yield* put(setVeskToEdit({ createVeskState, questionState: question, selectedVesk }));
    yield* put(setSummaryCards(cards));
    yield* put(saveEnded(save));
    const { StackName: name, QuizEditQuestion: screen } = Routes.EditQuizStack;
    const params = { screen, initial: false, params: { isEditMode: true } } as const;
    yield* call(openStep, { name, params });
  } catch (error) {
    yield* call(showFailure, 'continueMakingSaga', error);
  }
}
