import { type Action, createAction, type PayloadAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import { loadVeskHelperConfigs } from '@/core/activity/appActivitySlice';
import { replace } from '@/core/navigation/navigate';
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
import type { InQuiz } from '@/data/content/open_playlist/inQuiz';
import type { NewPlaylist } from '@/data/content/open_playlist/playlistPosts';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import { mergeHalfWritten } from '@/data/content/open_vesk/mergeHalfWritten';
import { writtenParts } from '@/data/content/open_vesk/unsavedVeskParts';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { fetchPlaylist } from '@/data/content/playlists/playlistApi';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { type KeptSave, saveEnded } from '@/data/content/saving/keptSaves';
import { showFailure } from '@/data/content/saving/showFailure';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { fetchVesk } from '@/data/content/vesks/veskApi';
import type { SelectedVesk } from '@/data/content/vesks/veskSlice';
import { getIsInCreationStack, getIsInEditionStack } from '@/flows/starters/isInFlow';
import { createScreen, type EDeepLinkSection } from '@/flows/starters/stepRoutes';
import { toast } from '@/ui/toasts/toast';
import { openEditVesk } from './openVesk';

const partSavedBy = (action: Action) =>
  Object.values(writtenParts).find(({ save }) => save.match(action))?.part;

/** Something was half made when the app ended. As it is, it must not reach learners. */
export const isHalfMade = ({ isUnfinished, again }: KeptSave) =>
  isUnfinished === true && (postPlaylist.match(again) || partSavedBy(again) !== undefined);

/** Opens it where it was made. */
export const continueMaking = createAction<KeptSave>('CONTINUE_MAKING');

export function* continueMakingSaga({ payload: save }: ReturnType<typeof continueMaking>) {
  const { again } = save;
  const part = partSavedBy(again);
  if (getIsInCreationStack() || getIsInEditionStack()) {
    toast(i18n.t('unsavedWork.finishFirst'));
  } else if (postPlaylist.match(again)) {
    const open = again.payload!.is_quiz ? openNewQuiz : openNewPlaylist;
    yield* call(open, save, again.payload!);
  } else if (part) {
    const { veskId, inQuiz } = (again as PayloadAction<SectionSave>).payload;
    if (inQuiz) yield* call(openQuizQuestion, save, inQuiz, veskId);
    else if (veskId) openEditVesk({ veskId, section: part });
    else yield* call(openNewVesk, save, createScreen[part]);
  }
}

function* takeIntoEditor(save: KeptSave, selectedVesk: SelectedVesk = {}) {
  yield* put(cleanEditAndCreateVeskState());
  yield* put(setVeskToEdit({ ...mergeHalfWritten(save, selectedVesk).typed, selectedVesk }));
  yield* put(saveEnded(save));
}

function* openNewVesk(save: KeptSave, screen: (typeof createScreen)[EDeepLinkSection]) {
  yield* put(loadVeskHelperConfigs());
  yield* call(takeIntoEditor, save);
  const { StackName } = Routes.CreateVeskStack;
  yield* call(() => replace(StackName, { screen, initial: false }));
}

function* openNewPlaylist(save: KeptSave, { selectedVesks, playlistSettings }: NewPlaylist) {
  yield* put(resetCreatePlaylistState());
  yield* put(updateSelectedVesks(selectedVesks));
  if (!playlistSettings.is_linear) yield* put(updatePlaylistSettings('is_linear'));
  yield* put(saveEnded(save));
  const { StackName, AddVesks } = Routes.CreatePlaylistStack;
  yield* call(() => replace(StackName, { screen: AddVesks }));
}

/** Of which there is only the name. */
function* openNewQuiz(save: KeptSave, { subject }: NewPlaylist) {
  yield* put(saveEnded(save));
  const { StackName, NameYourQuiz } = Routes.CreateQuizStack;
  yield* call(() => replace(StackName, { screen: NameYourQuiz, params: { subject } }));
}

function* openQuizQuestion(save: KeptSave, { quiz }: InQuiz, veskId?: number | null) {
  const isAskerInFront = yield* call(screenInFront);
  try {
    // Only a quiz that the server has takes questions.
    const { data: playlist } = yield* call(fetchPlaylist, quiz.id!);
    const vesk = veskId ? yield* call(fetchVesk, veskId) : undefined;
    if (!isAskerInFront()) return;
    yield* put(setPlaylists([playlist]));
    // With what else of it isn't saved yet.
    const quizAsLeft = yield* select(playlistItemSelector(playlist.id));
    yield* put(setPlaylistToEdit({ playlist: quizAsLeft ?? playlist }));
    yield* call(takeIntoEditor, save, vesk?.data);
    const { StackName, QuizEditQuestion: screen } = Routes.EditQuizStack;
    const params = { isEditMode: true };
    yield* call(() => replace(StackName, { screen, initial: false, params }));
  } catch (error) {
    yield* call(showFailure, 'continueMakingSaga', error);
  }
}
