import { IMAGE_CACHE_DIR } from '@/core/environment/environment';
import { downloadFile, sweepFolder } from '@/platform/files/downloadFile';

/** Loads a picture to the device. */
export async function downloadImage(url: string) {
  sweepFolder(IMAGE_CACHE_DIR);
  const { address, type } = await downloadFile(url, IMAGE_CACHE_DIR).file;
  return { address, type: type.startsWith('image/') ? type : 'image/png' };
}
