import { createAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import { getHomeScreen, resetTo } from '@/core/navigation/navigate';
import { screenInFront } from '@/core/navigation/screenInFront';
import { Routes } from '@/core/routes/Routes';
import { i18n } from '@/core/texts/i18n';
import { setPlaylistToEdit } from '@/data/content/open_playlist/createPlaylistSlice';
import type { TypedQuizVesk } from '@/data/content/open_playlist/quizVeskSaves';
import { getInitialCreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { fetchPlaylist } from '@/data/content/playlists/playlistApi';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { type KeptSave, saveEnded } from '@/data/content/saving/keptSaves';
import { showFailure } from '@/data/content/saving/showFailure';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { ALL_EXTENSIONS, fetchVesk } from '@/data/content/vesks/veskApi';
import { getIsInCreationStack, getIsInEditionStack } from '@/flows/starters/isInFlow';
import { toast } from '@/ui/toasts/toast';

interface Unfinished {
  save: KeptSave;
  typed: TypedQuizVesk;
}

/** A question of a quiz was half written when the app ended: opens it, above its quiz. */
export const continueQuizQuestion = createAction<Unfinished>('CONTINUE_QUIZ_QUESTION');

export function* continueQuizQuestionSaga({
  payload: { save, typed },
}: ReturnType<typeof continueQuizQuestion>) {
  const { vesk, question, cards, stored, quiz } = typed;
  if (getIsInCreationStack() || getIsInEditionStack()) {
    toast(i18n.t('unsavedWork.finishFirst'));
    return;
  }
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
    yield* put(
      setVeskToEdit({
        createVeskState: { ...getInitialCreateVeskState(), ...vesk },
        questionState: question,
        summaryCardsState: cards,
        selectedVesk,
      }),
    );
    yield* put(saveEnded(save));
    const { StackName: name, QuizEditQuestion: screen } = Routes.EditQuizStack;
    const params = { screen, initial: false, params: { isEditMode: true } } as const;
    yield* call(() => resetTo([getHomeScreen(), { name, params }]));
  } catch (error) {
    yield* call(showFailure, 'continueQuizQuestionSaga', error);
  }
}
