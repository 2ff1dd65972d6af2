import { type Clip, clips, type ClipName } from './clips';
import { drawFrame } from './drawFrame';
import { runFfmpeg } from './ffmpeg';
import { makeOnce } from './makeOnce';

export const FRAMES_PER_S = 15;

/** The path of a clip or of a picture out of it. */
export const makeClip = (name: ClipName, kind: 'webm' | 'jpg') =>
  makeOnce(`${name}.${kind}`, path => draw(clips[name], path, kind));

async function draw(clip: Clip, path: string, kind: 'webm' | 'jpg') {
  const { width, height } = clip;
  // Drawing takes longer than encoding: moving pictures are drawn at half the size.
  const half = { ...clip, width: width / 2, height: height / 2 };
  const scale = ['-vf', `scale=${width}:${height}:flags=bicubic`];
  if (kind === 'jpg') await runFfmpeg([...raw(clip), '-q:v', '3', path], [drawFrame(clip, 0.3)]);
  else await runFfmpeg([...raw(half), ...sound(clip), ...scale, ...encoding, path], frames(half));
}

const raw = ({ width, height }: Clip) =>
  `-f rawvideo -pix_fmt rgb24 -s ${width}x${height} -r ${FRAMES_PER_S} -i -`.split(' ');

// A whole picture each second: the editor jumps about in them.
const encoding =
  '-g 15 -c:v libvpx -deadline realtime -cpu-used 8 -b:v 900k -pix_fmt yuv420p'.split(' ');

function* frames(clip: Clip) {
  const count = clip.seconds * FRAMES_PER_S;
  for (let frame = 0; frame < count; frame++) yield drawFrame(clip, frame / (count - 1));
}

/** A soft chord that breathes. */
export function sound({ hasSound, seconds }: Clip) {
  if (!hasSound) return [];
  const tones = [196, 246.9, 293.7, 392].map(tone => `sin(2*PI*${tone}*t)`).join('+');
  const source = `aevalsrc='0.05*(${tones})*(0.6+0.4*sin(PI*t/2))':d=${seconds}`;
  return ['-f', 'lavfi', '-i', source, '-c:a', 'libvorbis', '-shortest'];
}
