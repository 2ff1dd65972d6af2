import { getThumbnailAsync } from 'expo-video-thumbnails';
import { FRAME_AT, type ExtractThumbnail } from './extractThumbnailType';

export const extractThumbnail: ExtractThumbnail = async video => {
  const { uri } = await getThumbnailAsync(String(video), { time: FRAME_AT });
  return uri;
};
