import { useCallback, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { FeedEntry } from '@/data/content/feed/feedSlice';
import {
  updatePlaylistCover,
  uploadPlaylistCoverImage,
} from '@/data/content/playlists/playlistActions';
import { EObjectType } from '@/data/content/records/feedRecords';
import { updateVeskCover, uploadVeskCoverImage } from '@/data/content/vesks/veskActions';
import { uploadImageByUrl } from '@/data/uploads/uploadImageByUrl';
import { type PickedPicture, usePicturePicker } from '@/shared/media/usePicturePicker';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';

type Entry = Pick<FeedEntry, 'content_type' | 'id'>;

/** Has a picture chosen and makes it the cover of the card that it was opened for. */
export function useCoverPicker() {
  const dispatch = useDispatch();
  const [entry, setEntry] = useState<Entry>();

  const save = async (picture: PickedPicture) => {
    if (!entry) return;
    const { id } = entry;
    const isVesk = entry.content_type === EObjectType.vesk;
    if (!('url' in picture)) {
      dispatch(
        isVesk
          ? uploadVeskCoverImage({ veskId: id, ...picture })
          : uploadPlaylistCoverImage({ playlistId: id, ...picture }),
      );
      return;
    }
    const uri = (await uploadImageByUrl(picture))?.image_url;
    if (!uri) showToast(EToastTypes.networkError);
    else if (isVesk) dispatch(updateVeskCover({ veskId: id, uri }));
    else dispatch(updatePlaylistCover({ playlistId: id, uri }));
  };
  const { open: openPicker, dialogs } = usePicturePicker({
    from: 'cover_photo',
    onPick: picture => void save(picture),
  });
  const open = useCallback(
    (card: Entry) => {
      setEntry(card);
      openPicker();
    },
    [openPicker],
  );
  return { open, dialogs };
}
