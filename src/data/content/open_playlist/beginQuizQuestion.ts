import type { Store } from '@reduxjs/toolkit';
import { setIsQuiz, setQuizFirstQuestion } from '@/data/content/question/veskQuestionSlice';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { selectedVesksSelector } from './createPlaylistSelectors';
import type { CreatePlaylistState } from './playlistCopy';
import { containsQuestions } from './quizEntries';

/** Begins a vesk for the next question of the quiz in work; the one before may still be on its way. */
export function beginQuizQuestion({
  dispatch,
  getState,
}: Store<{ createPlaylist: CreatePlaylistState }>) {
  const isFirst = !containsQuestions(selectedVesksSelector(getState()));
  dispatch(cleanEditAndCreateVeskState());
  dispatch(setIsQuiz());
  dispatch(setQuizFirstQuestion(isFirst));
}
