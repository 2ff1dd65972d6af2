import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { ffprobePath } from './ffmpeg';

const run = promisify(execFile);

const unknown = { width: null, height: null, duration: null };

interface Probe {
  streams?: { width?: number; height?: number }[];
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
    const asked = '-v error -of json -show_entries stream=width,height:format=duration';
    const { stdout } = await run(program, [...asked.split(' '), path]);
    const { streams = [], format } = JSON.parse(stdout) as Probe;
    const picture = streams.find(({ width }) => width);
    return {
      width: picture?.width ?? null,
      height: picture?.height ?? null,
      duration: Number(format?.duration) || null,
    };
  } catch {
    return unknown;
  }
}
