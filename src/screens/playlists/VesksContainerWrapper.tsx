import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { EObjectType } from '@/data/content/records/feedRecords';
import { CoverLoader } from '@/shared/cards/card/CoverLoader';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { useChosenCover } from '@/shared/cards/card/useChosenCover';
import { useCoverPicker } from '@/shared/cards/card/useCoverPicker';
import { PlaylistTiles } from '@/shared/cards/playlist_card/PlaylistTiles';
import { CoverCard } from '@/ui/cover_card/CoverCard';
import { EditCoverButton } from '@/ui/cover_card/EditCoverButton';

const changeCoverDataSet = { cy: 'change-playlist-cover-button' };

/** The playlist in work as a large card: its cover, or its first vesks. */
export function VesksContainerWrapper() {
  const { t } = useTranslation();
  const { id, linked_cover_url, vesk_shares } = useSelector(editedPlaylistSelector) ?? {};
  const { chosen, isSaving } = useChosenCover('playlist', id);
  const cover = chosen ?? linked_cover_url;
  const picker = useCoverPicker();

  return (
    <>
      <CoverCard>
        {cover ? <CoverPicture uri={cover} /> : <PlaylistTiles shares={vesk_shares} />}
        {isSaving ? (
          <CoverLoader />
        ) : (
          <EditCoverButton
            dataSet={changeCoverDataSet}
            label={t('veskCreated.editCover')}
            onPress={() => id && picker.open({ content_type: EObjectType.playlist, id })}
          />
        )}
      </CoverCard>
      {picker.dialogs}
    </>
  );
}
