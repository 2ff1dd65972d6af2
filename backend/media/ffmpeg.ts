import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createRequire } from 'node:module';
import { resolve } from 'node:path';

/** Undefined where neither a setting nor the npm package has a program for this machine. */
export function ffmpegPath(): string | undefined {
  if (process.env.FFMPEG_PATH) return process.env.FFMPEG_PATH;
  try {
    // The package throws when loaded on systems that it has no program for.
    return createRequire(resolve('package.json'))('@ffmpeg-installer/ffmpeg').path;
  } catch {
    return undefined;
  }
}

/** Lets one track run far ahead of the other; ffmpeg else gives up. */
export const LONG_QUEUE = ['-max_muxing_queue_size', '9999'];

/** What every player but some browsers' knows. */
export const AS_MP4 =
  '-c:v libx264 -preset veryfast -crf 23 -pix_fmt yuv420p -c:a aac -movflags +faststart -f mp4'.split(
    ' ',
  );

/** What people upload: nothing that names other files or addresses, as playlists do. */
const MEDIA_FORMATS =
  'mov,matroska,avi,gif,wav,w64,mp3,aac,ogg,flac,aiff,caf,amr,asf,flv,mpeg,mpegts,mpegvideo,mxf,dv,h264,hevc';
/** Before a file that somebody has uploaded. */
export const OF_MEDIA = ['-format_whitelist', MEDIA_FORMATS, '-protocol_whitelist', 'file'];

/** Runs ffmpeg; `input` goes to its standard input as fast as it takes it. */
export async function runFfmpeg(
  args: string[],
  input: Iterable<Buffer> = [],
  signal?: AbortSignal,
) {
  const program = ffmpegPath();
  if (!program) throw new Error('There is no ffmpeg for this machine: set FFMPEG_PATH.');
  const child = spawn(program, ['-v', 'error', '-y', ...args], {
    stdio: ['pipe', 'ignore', 'pipe'],
    signal,
  });
  let said = '';
  child.stderr.on('data', text => (said += text));
  // When it ends early, what it said tells more than the broken pipe.
  child.stdin.on('error', () => {});
  const ended = once(child, 'close') as Promise<[number | null]>;
  for (const part of input) {
    if (child.exitCode !== null || child.stdin.destroyed) break;
    if (!child.stdin.write(part)) await Promise.race([once(child.stdin, 'drain'), ended]);
  }
  child.stdin.end();
  const [code] = await ended;
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}: ${said.trim()}`);
}

export const hasSound = async (file: string) => {
  try {
    await runFfmpeg([...OF_MEDIA, '-i', file, '-map', '0:a:0', '-t', '0', '-f', 'null', '-']);
    return true;
  } catch {
    return false;
  }
};
