import { uploadPickedImage } from '@/core/http/uploadPickedImage';

/** How the server takes a cover: an uploaded picture by its id, any other by its address alone. */
export interface Cover {
  cover?: number | null;
  linked_cover_url: string;
}

export async function uploadCover(picture: { uri: string | Blob; type?: string }): Promise<Cover> {
  const { id, image } = await uploadPickedImage({ ...picture, path: 'upload_cover' });
  return { cover: id, linked_cover_url: image };
}
