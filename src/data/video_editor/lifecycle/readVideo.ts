import { leftVideos } from './saveVideoSaga';
import { readInTurn } from './sendInTurn';
import { getVideoContent } from './videoContent';

/** A video as its makers have left it: its last changes may still be on their way. */
export async function readVideo(id: string) {
  const { video } = (await readInTurn(id)).data;
  const left = leftVideos.get(id);
  return video && left ? { ...video, ...getVideoContent(left) } : video;
}
