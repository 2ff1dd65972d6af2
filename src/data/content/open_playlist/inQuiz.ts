import {
  activeOrganizationSelector,
  organizationsListSelector,
} from '@/data/accounts/auth/authSelectors';
import { getInitialCreateVeskState } from '@/data/content/open_vesk/createVeskState';
import type { EPlaylistSection, VeskShare } from '@/data/content/records/playlistRecords';
import { ESectionType } from '@/data/content/records/veskRecords';
import { type NewPlaylist, newPlaylistSelector } from './playlistPosts';

/** Where a vesk belongs that is made for a quiz, as it was at the tap. */
export interface InQuiz {
  playlist_section: EPlaylistSection;
  /** Without an id it is posted with its first vesk. */
  quiz: NewPlaylist & { id?: number; shares?: VeskShare[] };
  /** The cover of the vesk becomes that of the quiz. */
  withCover?: boolean;
}

export const inQuizSelector =
  (playlist_section: EPlaylistSection, withCover?: boolean) =>
  (state: Parameters<typeof newPlaylistSelector>[0]): InQuiz => {
    const { id, vesk_shares: shares, ...edited } = state.createPlaylist.editedPlaylist ?? {};
    // A link may have led to a quiz of another organization: its questions belong there, too.
    const organization =
      organizationsListSelector(state).find(each => each.id === edited.organization) ??
      activeOrganizationSelector(state);
    const quiz = { ...newPlaylistSelector(state), organization, id, shares };
    return { playlist_section, quiz, withCover };
  };

/** By its first section, which means nothing, the server knows it as part of a quiz. */
export const newVeskOf = ({ playlist_section, quiz }: InQuiz) => {
  const { id, default_sharing_mode } = quiz.organization;
  return {
    organization: id,
    subject: `${quiz.subject}_${playlist_section}`,
    description: '',
    icon: 2,
    background: 1,
    cover: null,
    linked_cover_url: null,
    background_url: null,
    language: 1,
    ...getInitialCreateVeskState().veskSettings,
    vesk_sections: [{ type: ESectionType.CONTENT, content: { content: 'somestring' } }],
    ...(default_sharing_mode && { sharing_mode: default_sharing_mode }),
  };
};
