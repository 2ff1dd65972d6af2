import { introFirst, type PlaylistCopy, type SelectedVeskEntry } from './playlistCopies';
import { EPlaylistSection, type VeskShare } from '@/data/content/records/playlistRecords';

/** The whole new list: shares that the playlist has already keep their ids. */
export const formatUpdatedPlaylistVeskShares = (
  entries: SelectedVeskEntry[],
  shares: Pick<VeskShare, 'id' | 'vesk'>[] = [],
) =>
  introFirst(entries).map(({ id: vesk, playlist_section = EPlaylistSection.BODY }, index) => {
    const share = shares.find(existing => existing.vesk === vesk);
    return { vesk, order: index + 1, playlist_section, ...(share && { id: share.id }) };
  });

const formatFields = ({ subject, description, is_quiz, ...state }: PlaylistCopy) => ({
  subject,
  description,
  is_quiz,
  linked_cover_url: state.linkedCoverUrl,
  is_public: state.playlistSettings.is_public,
  is_linear: state.playlistSettings.is_linear,
});

export function formatNewPlaylist(state: PlaylistCopy) {
  const { id, default_sharing_mode } = state.organization ?? {};
  return {
    organization: id,
    ...formatFields(state),
    vesk_shares: introFirst(state.selectedVesks).map(({ id: vesk, playlist_section }, index) => ({
      vesk,
      order: index + 1,
      ...(playlist_section && { playlist_section }),
    })),
    ...(default_sharing_mode && { sharing_mode: default_sharing_mode }),
  };
}

export const formatStoredPlaylist = (state: PlaylistCopy, shares?: VeskShare[]) => ({
  ...formatFields(state),
  vesk_shares: formatUpdatedPlaylistVeskShares(state.selectedVesks, shares),
});
