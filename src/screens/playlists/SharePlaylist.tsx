import { useSelector } from 'react-redux';
import { openPreviewPlaylist } from '@/flows/openers/openPreviews';
import {
  editedPlaylistSelector,
  playlistSubjectSelector,
} from '@/data/content/open_playlist/createPlaylistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { ShareSection } from '@/shared/share/share_section/ShareSection';

interface Props {
  /** The screen's name in tracked events. */
  from: string;
  isEdit?: boolean;
}

/** Shares the playlist in work, or shows it as learners will see it. */
export function SharePlaylist({ from, isEdit }: Props) {
  const playlist = useSelector(editedPlaylistSelector);
  const subject = useSelector(playlistSubjectSelector);
  const playlistId = playlist?.id;
  if (!playlistId) return null;
  return (
    <ShareSection
      from={from}
      disabled={playlist.vesk_shares?.length === 0}
      isPreviewDisabled={false}
      onPreview={() => openPreviewPlaylist({ playlistId, isEdit })}
      shareData={playlist as PlaylistRecord}
      subject={subject}
    />
  );
}
