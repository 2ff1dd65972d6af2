/*
 * Uploads a picked image with the path fixed to `upload_cover`.
 */
import { uploadPickedImage } from '@/app/core/http/uploadPickedImage';

export const uploadCover = (image: { uri: string | Blob; type?: string }) =>
  uploadPickedImage({ ...image, path: 'upload_cover' });
