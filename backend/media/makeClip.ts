import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { type Clip, clips, type ClipName } from './clips';
import { drawFrame } from './drawFrame';
import { runFfmpeg } from './ffmpeg';

const FRAMES_PER_S = 15;

/** Kept between runs and resets, as drawing takes some seconds. */
export const clipFolder = resolve('.local/clips');

const making = new Map<string, Promise<string>>();

/** The path of a clip or of a picture out of it, made when first asked for. */
export function makeClip(name: ClipName, kind: 'webm' | 'jpg') {
  const path = join(clipFolder, `${name}.${kind}`);
  if (existsSync(path)) return Promise.resolve(path);
  const made = making.get(path) ?? draw(clips[name], path, kind).finally(() => making.delete(path));
  making.set(path, made);
  return made;
}

async function draw(clip: Clip, path: string, kind: 'webm' | 'jpg') {
  mkdirSync(clipFolder, { recursive: true });
  // Other servers may draw the same clip: whoever ends last replaces a whole file by a whole file.
  const part = path.replace(/(\.\w+)$/, `.${process.pid}$1`);
  const { width, height } = clip;
  // Drawing takes longer than encoding: moving pictures are drawn at half the size.
  const half = { ...clip, width: width / 2, height: height / 2 };
  const scale = ['-vf', `scale=${width}:${height}:flags=bicubic`];
  try {
    if (kind === 'jpg') await runFfmpeg([...raw(clip), '-q:v', '3', part], [drawFrame(clip, 0.3)]);
    else await runFfmpeg([...raw(half), ...sound(clip), ...scale, ...encoding, part], frames(half));
    renameSync(part, path);
  } finally {
    rmSync(part, { force: true });
  }
  return path;
}

const raw = ({ width, height }: Clip) =>
  `-f rawvideo -pix_fmt rgb24 -s ${width}x${height} -r ${FRAMES_PER_S} -i -`.split(' ');

const encoding = '-c:v libvpx -deadline realtime -cpu-used 8 -b:v 900k -pix_fmt yuv420p'.split(' ');

function* frames(clip: Clip) {
  const count = clip.seconds * FRAMES_PER_S;
  for (let frame = 0; frame < count; frame++) yield drawFrame(clip, frame / (count - 1));
}

/** A soft chord that breathes. */
function sound({ hasSound, seconds }: Clip) {
  if (!hasSound) return [];
  const tones = [196, 246.9, 293.7, 392].map(tone => `sin(2*PI*${tone}*t)`).join('+');
  const source = `aevalsrc='0.05*(${tones})*(0.6+0.4*sin(PI*t/2))':d=${seconds}`;
  return ['-f', 'lavfi', '-i', source, '-c:a', 'libvorbis', '-shortest'];
}
