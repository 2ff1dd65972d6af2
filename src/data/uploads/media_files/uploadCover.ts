import { fitPicture } from './fitPicture';
import { uploadImageByUrl } from './uploadImageByUrl';
import { withRetry } from '@/core/http/withRetry';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';

/** As pictures of the phones' galleries, in pixels. */
const MOST_WIDTH = 800;

/** How the server takes a cover: an uploaded picture by its id, any other by its address alone. */
export interface Cover {
  cover?: number | null;
  linked_cover_url: string;
}

/** A picture of the device, or the address of one online. */
export type PickedPicture = { uri: string | Blob; type?: string } | { url: string };

export async function uploadCover(picture: PickedPicture): Promise<Cover> {
  if ('url' in picture) {
    const copy = await uploadImageByUrl(picture);
    if (!copy?.image_url) throw new Error('The picture could not be had');
    return { linked_cover_url: copy.image_url };
  }
  const fitting =
    picture.uri instanceof Blob ? { uri: await fitPicture(picture.uri, MOST_WIDTH) } : picture;
  const upload = () => uploadPickedImage({ ...fitting, path: 'upload_cover' });
  const { id, image } = await withRetry(upload, { maxAttempts: 2 });
  return { cover: id, linked_cover_url: image };
}
