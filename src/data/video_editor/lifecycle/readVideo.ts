import { getVideoService } from '@/data/video_editor/videoServices';
import { leftVideos } from './saveVideoSaga';
import { getVideoContent } from './videoContent';

/** A video as its makers have left it: its last changes may still be on their way. */
export async function readVideo(id: string) {
  const { video } = (await getVideoService({ id })).data;
  const left = leftVideos.get(id);
  return video && left ? { ...video, ...getVideoContent(left) } : video;
}
