import { canvasPackage } from '../../backend/video_editor/render/canvas.ts';
import { runFfmpeg } from '../../backend/media/ffmpeg.ts';
import type { Still } from './Recorder.ts';
import type { Moment } from './tips.ts';

const FRAMES_PER_S = 20;
/** How long a screen is looked at, the finger moves, it presses, and the next screen comes in. */
const SECONDS = { look: 0.8, move: 0.6, press: 0.35, fade: 0.3, end: 2 };
/** Short ways leave more time to look. */
const LEAST_S = 10.5;

interface Size {
  width: number;
  height: number;
}

const ease = (part: number) => part * part * (3 - 2 * part);

/** A film of screens, with a finger that leads from one to the next. */
export async function drawFilm(stills: Still[], page: Size, film: Size, path: string) {
  const { createCanvas, loadImage } = canvasPackage();
  const canvas = createCanvas(film.width, film.height);
  const context = canvas.getContext('2d');
  const pictures = await Promise.all(stills.map(({ picture }) => loadImage(picture)));
  const scale = film.width / page.width;

  const drawScreen = (index: number, opacity = 1) => {
    context.globalAlpha = opacity;
    context.drawImage(pictures[index], 0, 0, film.width, film.height);
    context.globalAlpha = 1;
  };
  const drawFinger = ({ x, y }: { x: number; y: number }, pressed: number) => {
    const circle = (radius: number, color: string) => {
      context.beginPath();
      context.arc(x * scale, y * scale, radius * scale, 0, 2 * Math.PI);
      context.fillStyle = color;
      context.fill();
    };
    if (pressed > 0) circle(14 + 22 * pressed, `rgba(18, 83, 250, ${0.35 * (1 - pressed)})`);
    circle(15 - 3 * Math.sin(Math.PI * pressed), 'rgba(255, 255, 255, 0.95)');
    circle(12 - 3 * Math.sin(Math.PI * pressed), 'rgba(18, 83, 250, 0.85)');
  };

  const { move, press: down, fade, end } = SECONDS;
  const forEach = (LEAST_S - end) / (stills.length - 1) - move - down - fade;
  const look = Math.max(SECONDS.look, forEach);

  function* frames() {
    let finger = { x: page.width / 2, y: page.height * 0.8 };
    const during = function* (seconds: number, draw: (part: number) => void) {
      const count = Math.round(seconds * FRAMES_PER_S);
      for (let frame = 1; frame <= count; frame++) {
        draw(frame / count);
        yield Buffer.from(context.getImageData(0, 0, film.width, film.height).data.buffer);
      }
    };
    for (const [index, { press }] of stills.entries()) {
      if (index > 0) {
        yield* during(fade, part => {
          drawScreen(index - 1);
          drawScreen(index, part);
          drawFinger(finger, 0);
        });
      }
      yield* during(press ? look : end, () => {
        drawScreen(index);
        if (press) drawFinger(finger, 0);
      });
      if (!press) continue;
      const from = finger;
      yield* during(move, part => {
        const way = ease(part);
        finger = { x: from.x + (press.x - from.x) * way, y: from.y + (press.y - from.y) * way };
        drawScreen(index);
        drawFinger(finger, 0);
      });
      yield* during(down, part => {
        drawScreen(index);
        drawFinger(finger, part);
      });
    }
  }

  await encode(frames(), film, path);
}

const TIP_SECONDS = 10;

/** A film of drawings: half of it shows the mistake, half the better way. */
export async function drawTipFilm(draw: (moment: Moment) => string, film: Size, path: string) {
  const { createCanvas, loadImage } = canvasPackage();
  const context = createCanvas(film.width, film.height).getContext('2d');
  const frames: Buffer[] = [];
  for (let frame = 0; frame < TIP_SECONDS * FRAMES_PER_S; frame++) {
    const time = frame / FRAMES_PER_S;
    const better = ease(Math.min(1, Math.max(0, time - TIP_SECONDS * 0.42)));
    const picture = await loadImage(Buffer.from(draw({ better, time })));
    context.drawImage(picture, 0, 0, film.width, film.height);
    frames.push(Buffer.from(context.getImageData(0, 0, film.width, film.height).data.buffer));
  }
  await encode(frames, film, path);
}

function encode(frames: Iterable<Buffer>, { width, height }: Size, path: string) {
  const raw = `-f rawvideo -pix_fmt rgba -s ${width}x${height} -r ${FRAMES_PER_S} -i -`;
  const encoding = '-c:v libvpx -crf 20 -b:v 200k -g 100 -pix_fmt yuv420p';
  return runFfmpeg([...raw.split(' '), ...encoding.split(' '), path], frames);
}
