import { imageFileName, postImage, type ImagePath } from './uploadImage';

/** The browser's way to upload an image: it has the file itself, not an address. */
export async function uploadImageFile({ file, path }: { file: Blob; path: ImagePath }) {
  const form = new FormData();
  form.append('image', file, imageFileName(file.type));
  return { data: await postImage(path, form) };
}
