import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { ffprobePath, OF_MEDIA } from './ffmpeg';

const run = promisify(execFile);

const unknown = { width: null, height: null, duration: null };

interface Probe {
  streams?: {
    width?: number;
    height?: number;
    color_space?: string;
    /** Degrees: phones store upright films on their side. */
    tags?: { rotate?: string };
    side_data_list?: { rotation?: number }[];
  }[];
  format?: { duration?: string };
}

async function probe(path: string, entries: string): Promise<Probe> {
  const program = ffprobePath();
  if (!program) return {};
  const asked = `-v error -of json -show_entries ${entries}`.split(' ');
  const { stdout } = await run(program, [...asked, ...OF_MEDIA, path]);
  return JSON.parse(stdout) as Probe;
}

/** Films that don't say how their colours are meant are read as browsers do it: by their size. */
export async function colourMatrixOf(path: string) {
  const { streams = [] } = await probe(path, 'stream=height,color_space').catch(
    () => ({}) as Probe,
  );
  const { height = 0, color_space: given = 'unknown' } = streams.find(each => each.height) ?? {};
  return given === 'unknown' && height >= 720 ? 'bt709' : 'auto';
}

/** Size in pixels and length in seconds; null where the file or this machine cannot tell. */
export async function readVideoFile(path: string): Promise<{
  width: number | null;
  height: number | null;
  duration: number | null;
}> {
  try {
    const { streams = [], format } = await probe(
      path,
      'stream=width,height:stream_tags=rotate:stream_side_data=rotation:format=duration',
    );
    const picture = streams.find(({ width }) => width);
    const { width = null, height = null, tags, side_data_list: sides = [] } = picture ?? {};
    const rotation = Number(tags?.rotate ?? sides.find(each => each.rotation)?.rotation ?? 0);
    const isOnSide = Math.abs(rotation) % 180 === 90;
    return {
      width: isOnSide ? height : width,
      height: isOnSide ? width : height,
      duration: Number(format?.duration) || null,
    };
  } catch {
    return unknown;
  }
}
