import { EPlaylistSection } from '@/data/content/records/playlistRecords';

interface Entry {
  playlist_section?: EPlaylistSection;
}

const isIntro = ({ playlist_section }: Entry) => playlist_section === EPlaylistSection.INTRO;

export const formatQuizIntro = <Of extends Entry>(entries: Of[]) => entries.find(isIntro);

/** An entry without a section is a question. */
export const getQuestions = <Of extends Entry>(entries: Of[]) =>
  entries.filter(entry => !isIntro(entry));

export const containsQuestions = <Of extends Entry>(entries: Of[] = []) =>
  getQuestions(entries).length > 0;

/** A quiz shows its intro before the questions, whenever it was added. */
export const introFirst = <Of extends Entry>(entries: Of[]) => [
  ...entries.filter(isIntro),
  ...getQuestions(entries),
];
