import { uploadImage } from '@/app/core/http/uploadImage';
import { uploadImageFile } from '@/app/core/http/uploadImageFile';
import { inBrowser } from '@/platform/os';

const path = 'upload_cover';

/** Uploads a picked picture: phones have its address, browsers its file or an address of it. */
export async function uploadCover({ uri, type = '' }: { uri: string | Blob; type?: string }) {
  if (typeof uri !== 'string') return (await uploadImageFile({ file: uri, path })).data;
  if (!inBrowser) return (await uploadImage({ uri, type, path })).data;
  const file = await (await fetch(uri)).blob();
  return (await uploadImageFile({ file, path })).data;
}
