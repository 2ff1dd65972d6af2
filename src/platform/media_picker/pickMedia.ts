import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  VideoExportPreset,
  type ImagePickerResult,
  type MediaType,
} from 'expo-image-picker';
import { IS_ANDROID, IS_IOS } from '@/platform/os';
import { openLocalFile } from '@/platform/files/openLocalFile';
import { whileFilming } from './filming';
import { NotAllowedError } from './pickErrors';
import type { PickedMedia, PickMedia, PickOptions } from './pickMediaType';
import { refuseDamaged } from './refuseDamaged';
import { scalePicture } from './scalePicture';

const TYPES: Record<PickOptions['mediaType'], MediaType[]> = {
  photo: ['images'],
  video: ['videos'],
  any: ['images', 'videos'],
};

const settingsOf = ({ mediaType }: PickOptions) => ({
  mediaTypes: TYPES[mediaType],
  // iPhones then let the user cut the video; Android has nothing for it.
  allowsEditing: IS_IOS && mediaType === 'video',
  // For iPhones, too: Apple calls its setting old, but has no other that makes a film smaller.
  videoExportPreset: VideoExportPreset.H264_1920x1080,
});

export const pickFromGallery: PickMedia = async options =>
  takeOver(await launchImageLibraryAsync(settingsOf(options)), options);

export const takeWithCamera: PickMedia = async options => {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) throw new NotAllowedError('The app may not use the camera.');
  const launch = () => launchCameraAsync(settingsOf(options));
  const isAndroidFilm = IS_ANDROID && options.mediaType === 'video';
  return takeOver(await (isAndroidFilm ? whileFilming(launch) : launch()), options);
};

async function takeOver(
  { assets }: ImagePickerResult,
  { compressImageMaxWidth = Infinity }: PickOptions,
): Promise<PickedMedia | null> {
  const picked = assets?.[0];
  if (!picked) return null;
  const isVideo = picked.type === 'video';
  const mime = picked.mimeType ?? (isVideo ? 'video/mp4' : 'image/jpeg');
  // A scaled GIF would stand still.
  if (isVideo || mime === 'image/gif' || picked.width <= compressImageMaxWidth) {
    // Android's galleries say 0 of what lies in a cloud.
    const file = await openLocalFile(picked.uri);
    await refuseDamaged(file);
    return { path: picked.uri, mime, size: file.size };
  }
  const scaled = await scalePicture(picked.uri, compressImageMaxWidth);
  return { path: scaled.address, mime: scaled.type, size: scaled.size };
}
