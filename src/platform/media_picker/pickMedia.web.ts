import { addressOfFile } from '@/platform/files/fileAddress';
import { cameraScreen } from './cameraScreen';
import { chooseFile } from './chooseFile.web';
import type { PickedMedia, PickMedia, PickOptions } from './pickMediaType';
import { refuseDamaged } from './refuseDamaged';
import { scalePicture } from './scalePicture';

const ACCEPT: Record<PickOptions['mediaType'], string> = {
  photo: 'image/*',
  video: 'video/*',
  any: 'image/*,video/*',
};

export const pickFromGallery: PickMedia = async options =>
  takeOver(await chooseFile(ACCEPT[options.mediaType]), options);

/** A photo; videos are recorded in the video editor. */
export const takeWithCamera: PickMedia = async options =>
  takeOver(await (await cameraScreen())(), options);

async function takeOver(
  file: Blob | null,
  { compressImageMaxWidth }: PickOptions,
): Promise<PickedMedia | null> {
  if (!file) return null;
  await refuseDamaged(file);
  const address = addressOfFile(file);
  if (!file.type.startsWith('image/') || file.type === 'image/gif') {
    return { path: address, mime: file.type, size: file.size };
  }
  const scaled = await scalePicture(address, compressImageMaxWidth);
  return { path: scaled.address, mime: scaled.type, size: scaled.size };
}
