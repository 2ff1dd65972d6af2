import ListVideo from 'lucide-react-native/icons/list-video';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { openPreviewPlaylist } from '@/flows/openers/openPreviews';
import { CardFrame } from '../card/CardFrame';
import { playlistCounters } from '../card/counters';
import { CoverLoader } from '../card/CoverLoader';
import { CoverMarks } from '../card/CoverMarks';
import { CoverPicture } from '../card/CoverPicture';
import { OwnerMark } from '../card/OwnerMark';
import { WithoutCoverOverlay } from '../card/WithoutCoverOverlay';
import { PlaylistTiles } from './PlaylistTiles';
import { useChosenCover } from '../card/useChosenCover';

const selectPlaylistItemDataSet = { cy: 'select-playlist-item' };

interface Props {
  playlistId: number;
  onAddCover?: () => void;
  /** Position in its list, from 0. */
  index: number;
}

/** Tells a playlist with a cover from a vesk. */
const playlistMark = [ListVideo];

/** The card of a playlist; nothing until its record is there. */
export const PlaylistItem = memo(function PlaylistItem({ playlistId, ...props }: Props) {
  const playlist = useSelector(playlistItemSelector(playlistId));
  return playlist ? <PlaylistCard playlist={playlist} {...props} /> : null;
});

function PlaylistCard({
  playlist,
  onAddCover,
  index,
}: Omit<Props, 'playlistId'> & { playlist: PlaylistRecord }) {
  const { t } = useTranslation();
  const canEdit = useUserCanEdit(playlist);
  const { isSaving: isSavingCover } = useChosenCover('playlist', playlist.id);
  const cover = playlist.linked_cover_url;
  return (
    <CardFrame
      name={playlist.subject}
      state={t('common.playlist')}
      counters={playlistCounters(t, playlist)}
      dataSet={selectPlaylistItemDataSet}
      index={index}
      onPress={() => openPreviewPlaylist({ playlistId: playlist.id })}
      cover={cover ? <CoverPicture uri={cover} /> : <PlaylistTiles shares={playlist.vesk_shares} />}
      over={
        <>
          {!!cover && (
            <CoverMarks
              icons={playlistMark}
              onPicture
              text={String(playlist.vesk_shares?.length ?? 0)}
            />
          )}
          {!cover && <WithoutCoverOverlay onAddCover={canEdit ? onAddCover : undefined} />}
          <OwnerMark ownerId={playlist.creator} name={playlist.creator_name} />
          {isSavingCover && <CoverLoader />}
        </>
      }
    />
  );
}
