import { EPlaylistSection, type PlaylistRecord } from '@/data/content/records/playlistRecords';

type Sections = { vesk_shares?: Pick<PlaylistRecord['vesk_shares'][number], 'playlist_section'>[] };

export const doesPlaylistHaveSection = ({ vesk_shares }: Sections, section: string) =>
  vesk_shares?.some(({ playlist_section }) => playlist_section === section) ?? false;

/** Only then there is something to preview and to share. */
export const isQuizHaveQuestions = (quiz?: (Sections & { is_quiz?: boolean }) | null) =>
  quiz?.is_quiz === true && doesPlaylistHaveSection(quiz, EPlaylistSection.BODY);
