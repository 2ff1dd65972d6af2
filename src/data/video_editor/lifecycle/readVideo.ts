import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { leftVideos } from './saveVideoSaga';
import { readInTurn } from './sendInTurn';
import { getVideoContent } from './videoContent';

/** A video as its makers have left it: its last changes may still be on their way. */
export function asLeft(video: TimelineVideo) {
  const left = leftVideos.get(video.id!);
  return left ? { ...video, ...getVideoContent(left) } : video;
}

export async function readVideo(id: string) {
  const { video } = (await readInTurn(id)).data;
  return video && asLeft(video);
}
