import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { coreHost } from '@/core/host/host';

/** Whether the picture of a new intro becomes the cover, too. Nothing when there was no answer. */
export const askForCover = () =>
  new Promise<boolean | undefined>(resolve => {
    const data = {
      onAccept: () => resolve(true),
      onReject: () => resolve(false),
      // Closed, or pushed aside by another dialog. After an answer it changes nothing.
      onModalHide: () => resolve(undefined),
    };
    coreHost().dispatch(
      displayAppModal({ type: EAppModalStackItemType.ACCEPT_COVER_CHANGE, data }),
    );
  });
