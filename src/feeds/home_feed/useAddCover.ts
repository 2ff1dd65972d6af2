import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/app/core/activity/appActivitySlice';
import type { FeedEntry } from '@/content/feed/feedSlice';
import { uploadPlaylistCoverImage } from '@/content/playlists/playlistActions';
import { EObjectType } from '@/content/records/feedRecords';
import { uploadVeskCoverImage } from '@/content/vesks/veskActions';
import { pickImage } from '@/platform/image_picker/pickImage';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';

/** Has a picture chosen and makes it the cover of the entry that asked for one. */
export function useAddCover() {
  const dispatch = useDispatch();
  return useCallback(
    async ({ content_type, id }: FeedEntry) => {
      try {
        const image = await pickImage();
        if (!image) return;
        dispatch(
          content_type === EObjectType.vesk
            ? uploadVeskCoverImage({ veskId: id, ...image })
            : uploadPlaylistCoverImage({ playlistId: id, ...image }),
        );
      } catch (error) {
        dispatch(logError({ event: 'pickImage: error', error }));
        showToast(EToastTypes.networkError);
      }
    },
    [dispatch],
  );
}
