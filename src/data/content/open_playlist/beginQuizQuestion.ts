import type { Store } from '@reduxjs/toolkit';
import {
  clearCreateVeskState,
  setVeskIcon,
  setVeskName,
} from '@/data/content/open_vesk/createVeskActions';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import {
  setIsQuiz,
  setQuizFirstQuestion,
  setSkipQuestion,
} from '@/data/content/vesk_question/veskQuestionSlice';
import { setSummaryCards } from '@/data/content/vesk_summary/veskSummarySlice';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { createPlaylistSelector } from './createPlaylistSelectors';
import type { CreatePlaylistState } from './playlistCopy';
import { quizVeskIcon } from './quizVeskIcon';

/** Begins a vesk for the next question of the quiz in work; the one before may still be on its way. */
export function beginQuizQuestion({
  dispatch,
  getState,
}: Store<{ createPlaylist: CreatePlaylistState }>) {
  const { editedPlaylist, subject, selectedVesks } = createPlaylistSelector(getState());
  const { length: count } = selectedVesks.filter(
    ({ playlist_section }) => playlist_section !== EPlaylistSection.INTRO,
  );
  dispatch(clearCreateVeskState());
  dispatch(cleanEditAndCreateVeskState());
  dispatch(setVeskName(`${editedPlaylist?.subject ?? subject}_vesk${count}`));
  dispatch(setVeskIcon(quizVeskIcon));
  dispatch(setSummaryCards([]));
  dispatch(setSkipQuestion(false));
  dispatch(setIsQuiz());
  dispatch(setQuizFirstQuestion(count === 0));
}
