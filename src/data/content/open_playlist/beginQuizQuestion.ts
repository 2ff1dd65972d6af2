import type { Store } from '@reduxjs/toolkit';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { setIsQuiz, setQuizFirstQuestion } from '@/data/content/vesk_question/veskQuestionSlice';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { selectedVesksSelector } from './createPlaylistSelectors';
import type { CreatePlaylistState } from './playlistCopy';

/** Begins a vesk for the next question of the quiz in work; the one before may still be on its way. */
export function beginQuizQuestion({
  dispatch,
  getState,
}: Store<{ createPlaylist: CreatePlaylistState }>) {
  const isFirst = selectedVesksSelector(getState()).every(
    ({ playlist_section }) => playlist_section === EPlaylistSection.INTRO,
  );
  dispatch(cleanEditAndCreateVeskState());
  dispatch(setIsQuiz());
  dispatch(setQuizFirstQuestion(isFirst));
}
