import { inBrowser } from '@/platform/os';
import { uploadImage, type ImagePath, type UploadedImage } from './uploadImage';
import { uploadImageFile } from './uploadImageFile';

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
