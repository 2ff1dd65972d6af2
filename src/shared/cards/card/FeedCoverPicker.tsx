import { useDispatch } from 'react-redux';
import type { FeedEntry } from '@/data/content/feed/feedSlice';
import {
  updatePlaylistCover,
  uploadPlaylistCoverImage,
} from '@/data/content/playlists/playlistActions';
import { EObjectType } from '@/data/content/records/feedRecords';
import { updateVeskCover, uploadVeskCoverImage } from '@/data/content/vesks/veskActions';
import { MediaModal } from '@/shared/media/MediaModal';
import { uploadImageByUrl } from '@/data/uploads/uploadImageByUrl';
import { useMedia } from '@/shared/media/media_controller/useMedia';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';

interface Props {
  /** The card that wants a cover; without one the picker is closed. */
  entry?: FeedEntry;
  onClose: () => void;
}

/** Has a picture chosen and makes it the cover of the card that it was opened for. */
export function FeedCoverPicker({ entry, onClose }: Props) {
  const dispatch = useDispatch();
  const isVesk = entry?.content_type === EObjectType.vesk;

  const media = useMedia({
    from: 'cover_photo',
    onMediaSelectionCB(source, type, finalUri) {
      if (!entry) return;
      const uri = typeof source === 'string' ? (finalUri ?? source) : source;
      dispatch(
        isVesk
          ? uploadVeskCoverImage({ veskId: entry.id, uri, type })
          : uploadPlaylistCoverImage({ playlistId: entry.id, uri, type }),
      );
    },
  });

  const takeStockPhoto = async (url: string) => {
    if (!entry) return;
    const uri = (await uploadImageByUrl({ url }))?.image_url;
    if (!uri) showToast(EToastTypes.networkError);
    else if (isVesk) dispatch(updateVeskCover({ veskId: entry.id, uri }));
    else dispatch(updatePlaylistCover({ playlistId: entry.id, uri }));
  };

  return (
    <>
      {media.dropZoneUploadingForWeb}
      <MediaModal
        from="cover_photo"
        isVisible={entry !== undefined}
        onClose={onClose}
        onSelectCamera={media.launchImageCamera}
        onSelectGallery={media.launchImageLibrary}
        onSelectStockImage={takeStockPhoto}
      />
    </>
  );
}
