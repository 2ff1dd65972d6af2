import { GifCanvas, type Gif } from './readGif';

/** Draws a looping GIF as it stands at a time; cheap as long as time goes on. */
export function createGifPainter({ frames, size }: Gif) {
  const canvas = new GifCanvas(size);
  const length = frames.reduce((sum, { delay }) => sum + delay, 0);
  let shown = -1;

  /** False when nothing has changed since the last call. */
  return (context: Pick<CanvasRenderingContext2D, 'putImageData'>, seconds: number) => {
    let left = Math.max(0, seconds * 1000) % length;
    let frame = frames.findIndex(({ delay }) => (left -= delay) < 0);
    if (frame < 0) frame = frames.length - 1;
    if (frame === shown) return false;
    if (frame < shown) {
      canvas.clear();
      shown = -1;
    }
    for (const each of frames.slice(shown + 1, frame + 1)) canvas.draw(each);
    shown = frame;
    context.putImageData(new ImageData(canvas.pixels, size.width, size.height), 0, 0);
    return true;
  };
}
