import type { SelectedVeskEntry } from '@/data/content/open_playlist/createPlaylistSlice';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';

const isIntro = ({ playlist_section }: SelectedVeskEntry) =>
  playlist_section === EPlaylistSection.INTRO;

export const formatQuizIntro = (entries: SelectedVeskEntry[]) => entries.find(isIntro);

/** An entry without a section is a question. */
export const getQuestions = (entries: SelectedVeskEntry[]) =>
  entries.filter(entry => !isIntro(entry));

export const containsQuestions = (entries?: SelectedVeskEntry[]) =>
  entries?.some(entry => !isIntro(entry)) ?? false;
