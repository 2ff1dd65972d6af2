import { useCallback, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { FeedEntry } from '@/data/content/feed/feedSlice';
import type { PickedPicture } from '@/data/content/item_tasks/uploadCover';
import { uploadPlaylistCoverImage } from '@/data/content/playlists/playlistActions';
import { EObjectType } from '@/data/content/records/feedRecords';
import { updateVeskData } from '@/data/content/vesks/veskActions';
import { usePicturePicker } from '@/shared/media/usePicturePicker';

type Entry = Pick<FeedEntry, 'content_type' | 'id'>;

/** Has a picture chosen and makes it the cover of the card that it was opened for. */
export function useCoverPicker() {
  const dispatch = useDispatch();
  const [entry, setEntry] = useState<Entry>();

  const save = (picture: PickedPicture, preview: string) => {
    if (!entry) return;
    if (entry.content_type === EObjectType.vesk) {
      const changes = { picture, linked_cover_url: preview };
      dispatch(updateVeskData(entry.id, changes));
    } else {
      dispatch(uploadPlaylistCoverImage({ playlistId: entry.id, preview, ...picture }));
    }
  };
  const { open: openPicker, dialogs } = usePicturePicker({
    stockPhotosFrom: 'cover_photo',
    onPick: save,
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
