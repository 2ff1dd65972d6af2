import { editImage } from '@/platform/photo_editor/editImage';
import { UnreadablePicture } from './pickErrors';

/** Each system words it in its own way, and in English. */
export const scalePicture = (address: string, maxWidth?: number) =>
  editImage(address, { maxWidth }).catch((reason: Error) => {
    throw new UnreadablePicture(reason.message);
  });
