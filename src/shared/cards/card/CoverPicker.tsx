import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { FeedEntry } from '@/data/content/feed/feedSlice';
import { uploadPlaylistCoverImage } from '@/data/content/playlists/playlistActions';
import { EObjectType } from '@/data/content/records/feedRecords';
import { updateVeskData } from '@/data/content/vesks/veskActions';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { usePicturePicker } from '@/shared/media/usePicturePicker';

export type CoverOwner = Pick<FeedEntry, 'content_type' | 'id'>;

/** Has a picture chosen for each card that it is handed. */
export function CoverPicker({ card }: { card: CoverOwner }) {
  const dispatch = useDispatch();
  const { open, dialogs } = usePicturePicker({
    stockPhotosFrom: 'cover_photo',
    onPick: (picture, preview) =>
      dispatch(
        card.content_type === EObjectType.vesk
          ? updateVeskData(card.id, { picture, linked_cover_url: preview })
          : uploadPlaylistCoverImage({ playlistId: card.id, preview, ...picture }),
      ),
  });
  const openFor = useEffectEvent(open);
  useEffect(() => openFor(), [card]);
  return dialogs;
}
