import { readFile } from 'node:fs/promises';
import { nanoid } from 'nanoid';
import { runFfmpeg } from '../media/ffmpeg';
import { encodeSound, speak, voiceAt } from '../media/sounds';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, textOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { bodyUser } from './bodyUser';
import { Jobs } from './Jobs';
import { assetFile } from './render/assetFile';
import { canvasPackage } from './render/canvas';
import type { StoredTalk } from './videoRecords';

const PATH = '/api/common_services/d-id/talk';
const FRAMES_PER_S = 15;
const MOST_SECONDS = 60;
const LARGEST_SIDE = 720;

/** Stands in for the service that lets pictures speak: the mouth moves to a voice without words. */
export const talkRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;
  const jobs = new Jobs(backend.timers);
  const start = (talk: StoredTalk) => {
    const end = (fields: Partial<StoredTalk>) => {
      if (store.talks.get(talk.id)) store.talks.change(talk.id, fields);
    };
    const work = async (signal: AbortSignal) =>
      end({ status: 'done', result_url: await makeTalk(talk, backend, signal) });
    jobs.start(`talk ${talk.id}`, work, () => end({ status: 'error' }));
  };

  app.post(PATH, async request => {
    bodyUser(request, store);
    const { text, avatar } = bodyOf(request);
    if (!textOf(text, 'text').trim()) throw new Refusal(400, 'There is nothing to say.');
    const talk: StoredTalk = {
      id: nanoid(12),
      status: 'started',
      source_url: textOf(avatar, 'avatar'),
      text: textOf(text, 'text'),
    };
    start(store.talks.put(talk.id, talk));
    return talk;
  });

  app.get<{ Params: { id: string } }>(`${PATH}/:id`, async request => {
    const talk = store.talks.get(request.params.id);
    if (!talk) throw new Refusal(404, 'There is no such talk.');
    if (talk.status === 'started') start(talk);
    return talk;
  });
};

async function makeTalk(
  { id, source_url, text }: StoredTalk,
  { files }: Backend,
  signal: AbortSignal,
) {
  const { createCanvas, loadImage } = canvasPackage();
  const picture = await loadImage(await readFile(await assetFile(source_url, files)));
  const seconds = Math.min(MOST_SECONDS, 1 + text.trim().split(/\s+/).length * 0.45);
  const scale = Math.min(1, LARGEST_SIDE / Math.max(picture.width, picture.height));
  const [width, height] = [picture.width, picture.height].map(
    side => 2 * Math.max(1, Math.round((side * scale) / 2)),
  );
  const context = createCanvas(width, height).getContext('2d');

  // Portraits have the mouth at two thirds of their height; what is below it moves with the chin.
  const mouth = 0.64;
  function* frames() {
    for (let frame = 0; frame < seconds * FRAMES_PER_S; frame += 1) {
      const open = voiceAt(frame / FRAMES_PER_S) * 0.035;
      const strips = [
        [0, mouth, 0, mouth],
        [mouth, mouth + 0.02, mouth, mouth + 0.02 + open],
        [mouth + 0.02, 1, mouth + 0.02 + open, 1 + open],
      ];
      for (const [from, to, top, end] of strips) {
        const source = [
          0,
          from * picture.height,
          picture.width,
          (to - from) * picture.height,
        ] as const;
        context.drawImage(picture, ...source, 0, top * height, width, (end - top) * height);
      }
      yield Buffer.from(context.getImageData(0, 0, width, height).data.buffer);
    }
  }

  const voice = files.path(`talks/${id}.wav`);
  const film = `talks/${id}.webm`;
  files.write(film, '');
  await encodeSound(speak(seconds), voice);
  const input = `-f rawvideo -pix_fmt rgba -s ${width}x${height} -r ${FRAMES_PER_S} -i -`.split(
    ' ',
  );
  const encoding = '-pix_fmt yuv420p -c:v libvpx -deadline realtime -cpu-used 8 -b:v 1500k';
  await runFfmpeg(
    [...input, '-i', voice, ...encoding.split(' '), '-c:a', 'libvorbis', files.path(film)],
    frames(),
    signal,
  );
  return files.address(film);
}
