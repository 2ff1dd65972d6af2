import { inBrowser } from '@/platform/os';
import {
  imageFileName,
  type ImagePath,
  postImage,
  type UploadedImage,
  uploadImage,
} from './uploadImage';

/** The browser's way to upload an image: it has the file itself, not an address. */
async function uploadImageFile({ file, path }: { file: Blob; path: ImagePath }) {
  const form = new FormData();
  form.append('image', file, imageFileName(file.type));
  return { data: await postImage(path, form) };
}

interface ImageToUpload {
  /** Phones have the picture's address, browsers its file or an address of it. */
  uri: string | Blob;
  type?: string;
  path: ImagePath;
}

/** Uploads what a picker gave. */
export async function uploadPickedImage({
  uri,
  type = '',
  path,
}: ImageToUpload): Promise<UploadedImage> {
  if (typeof uri !== 'string') return (await uploadImageFile({ file: uri, path })).data;
  if (!inBrowser) return (await uploadImage({ uri, type, path })).data;
  const file = await (await fetch(uri)).blob();
  return (await uploadImageFile({ file, path })).data;
}
