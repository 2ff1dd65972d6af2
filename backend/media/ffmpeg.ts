import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Undefined where neither a setting nor the npm package has a program for this machine. */
export async function ffmpegPath(): Promise<string | undefined> {
  if (process.env.FFMPEG_PATH) return process.env.FFMPEG_PATH;
  try {
    const { default: ffmpeg } = (await import('@ffmpeg-installer/ffmpeg')) as {
      default: { path: string };
    };
    return ffmpeg.path;
  } catch {
    return undefined;
  }
}

/** Runs ffmpeg; `input` goes to its standard input as fast as it takes it. */
export async function runFfmpeg(args: string[], input: Iterable<Buffer> = []) {
  const program = await ffmpegPath();
  if (!program) throw new Error('There is no ffmpeg for this machine: set FFMPEG_PATH.');
  const child = spawn(program, ['-v', 'error', '-y', ...args], {
    stdio: ['pipe', 'ignore', 'pipe'],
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
