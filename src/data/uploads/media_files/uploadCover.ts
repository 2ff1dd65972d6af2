import { uploadImageByUrl } from './uploadImageByUrl';
import { withRetry } from '@/core/http/withRetry';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';
import { addressOfFile } from '@/platform/files/fileAddress';
import { editImage } from '@/platform/photo_editor/editImage';

/** As pictures of the phones' galleries, in pixels. */
const MOST_WIDTH = 800;

/** How the server takes a cover: an uploaded picture by its id, any other by its address alone. */
export interface Cover {
  cover?: number | null;
  linked_cover_url: string;
}

/** A picture of the device, or the address of one online. */
export type PickedPicture = { uri: string | Blob; type?: string } | { url: string };

/** The browser's dialog gives photos as the camera made them: many times larger than any cover is shown. */
async function fitForCards(file: Blob) {
  if (!/jpeg|png|webp/.test(file.type)) return { uri: file };
  const { address, size, type } = await editImage(addressOfFile(file), { maxWidth: MOST_WIDTH });
  return size < file.size ? { uri: address, type } : { uri: file };
}

export async function uploadCover(picture: PickedPicture): Promise<Cover> {
  if ('url' in picture) {
    const copy = await uploadImageByUrl(picture);
    if (!copy?.image_url) throw new Error('The picture could not be had');
    return { linked_cover_url: copy.image_url };
  }
  const fitting = picture.uri instanceof Blob ? await fitForCards(picture.uri) : picture;
  const upload = () => uploadPickedImage({ ...fitting, path: 'upload_cover' });
  const { id, image } = await withRetry(upload, { maxAttempts: 2 });
  return { cover: id, linked_cover_url: image };
}
