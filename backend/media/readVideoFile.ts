import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { ffmpegPath, OF_MEDIA } from './ffmpeg';

/** What ffmpeg says of a file before it would do something with it; nothing where this machine has none. */
async function describe(path: string) {
  const program = ffmpegPath();
  if (!program) return '';
  const child = spawn(program, ['-hide_banner', ...OF_MEDIA, '-i', path], {
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  let said = '';
  child.stderr.on('data', text => (said += text));
  await once(child, 'close');
  return said;
}

/** Its lines begin so: "Stream #0:0: Video: h264 (High), yuv420p(tv, bt709), 1080x1920 [SAR 1:1". */
const PICTURE = /Stream #.*: Video: .*?(?:\(([^()]*)\))?, (\d+)x(\d+)/;

/** Films that don't say how their colours are meant are read as browsers do it: by their size. */
export async function colourMatrixOf(path: string) {
  const [, colours = '', , height] = PICTURE.exec(await describe(path).catch(() => '')) ?? [];
  const isGiven = /\b(bt|smpte|fcc|gbr|ycgco)/.test(colours.split('/')[0]);
  return !isGiven && Number(height) >= 720 ? 'bt709' : 'auto';
}

/** Size in pixels and length in seconds; null where the file or this machine cannot tell. */
export async function readVideoFile(path: string): Promise<{
  width: number | null;
  height: number | null;
  duration: number | null;
}> {
  const said = await describe(path).catch(() => '');
  const [, , width, height] = PICTURE.exec(said) ?? [];
  const [, hours, minutes, seconds] = /Duration: (\d+):(\d+):([\d.]+)/.exec(said) ?? [];
  // Phones store upright films on their side.
  const rotation = /rotat(?:e +: |ion of )(-?\d+)/.exec(said)?.[1];
  const size = [Number(width) || null, Number(height) || null];
  if (Math.abs(Number(rotation ?? 0)) % 180 === 90) size.reverse();
  return {
    width: size[0],
    height: size[1],
    duration: Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds) || null,
  };
}
