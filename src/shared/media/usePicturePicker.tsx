import { useCallback, useState, type ReactNode } from 'react';
import type { PickedPicture } from '@/data/uploads/media_files/uploadCover';
import { MediaModal } from './MediaModal';
import { useMedia } from './media_controller/useMedia';

interface Options {
  /** `preview` can be shown at once. */
  onPick: (picture: PickedPicture, preview: string) => void;
  /** The screen's name in tracked events. */
  from?: string;
  /** Its name in the events of the stock photos. */
  stockPhotosFrom?: string;
  /** A first search, of the creator's words or of the AI's. */
  defaultSearchValue?: string | null;
  isSearchSuggested?: boolean;
  /** Opens the device's own dialog at once. */
  isOfDeviceOnly?: boolean;
}

/** Has the creator choose a picture, for whatever it is. The screen shows `dialogs` in its tree. */
export function usePicturePicker({
  onPick,
  from,
  stockPhotosFrom = from,
  defaultSearchValue,
  isSearchSuggested,
  isOfDeviceOnly = false,
}: Options) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  const media = useMedia({
    from,
    onMediaSelectionCB(source, type, edited) {
      close();
      const uri = typeof source === 'string' ? (edited ?? source) : source;
      onPick({ uri, type }, edited ?? String(source));
    },
  });

  const { launchImageLibrary } = media;
  const open = useCallback(() => {
    if (isOfDeviceOnly) void launchImageLibrary();
    else setIsOpen(true);
  }, [isOfDeviceOnly, launchImageLibrary]);

  const dialogs: ReactNode = (
    <>
      {media.dropZoneUploadingForWeb}
      {!isOfDeviceOnly && (
        <MediaModal
          defaultSearchValue={defaultSearchValue}
          isSearchSuggested={isSearchSuggested}
          from={stockPhotosFrom}
          isVisible={isOpen}
          onClose={close}
          onSelectCamera={media.launchImageCamera}
          onSelectGallery={media.launchImageLibrary}
          onSelectStockImage={url => onPick({ url }, url)}
        />
      )}
    </>
  );

  return {
    open,
    /** Makes an online picture one of the device, which is then picked. */
    download: media.handleSelectOnlineMedia,
    dialogs,
  };
}
