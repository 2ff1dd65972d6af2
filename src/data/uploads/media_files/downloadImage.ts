import { IMAGE_CACHE_DIR } from '@/core/environment/environment';
import { downloadFile, emptyFolder } from '@/platform/files/downloadFile';

let isSwept = false;

/**
 * Loads a picture to the device. Several may be under way or waiting for their upload, so only what an
 * earlier run of the app left behind is deleted.
 */
export async function downloadImage(url: string) {
  if (!isSwept) emptyFolder(IMAGE_CACHE_DIR);
  isSwept = true;
  const { address, type } = await downloadFile(url, IMAGE_CACHE_DIR).file;
  return { address, type: type.startsWith('image/') ? type : 'image/png' };
}
