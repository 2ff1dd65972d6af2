import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { ffprobePath } from './ffmpeg';

const run = promisify(execFile);

const unknown = { width: null, height: null, duration: null };

interface Probe {
  streams?: {
    width?: number;
    height?: number;
    /** Degrees: phones store upright films on their side. */
    tags?: { rotate?: string };
    side_data_list?: { rotation?: number }[];
  }[];
  format?: { duration?: string };
}

/** Size in pixels and length in seconds; null where the file or this machine cannot tell. */
export async function readVideoFile(path: string): Promise<{
  width: number | null;
  height: number | null;
  duration: number | null;
}> {
  const program = ffprobePath();
  if (!program) return unknown;
  try {
    const asked =
      '-v error -of json -show_entries stream=width,height:stream_tags=rotate:stream_side_data=rotation:format=duration';
    const { stdout } = await run(program, [...asked.split(' '), path]);
    const { streams = [], format } = JSON.parse(stdout) as Probe;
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
