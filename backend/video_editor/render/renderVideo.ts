import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { colourArguments, COLOURS, keepColoursOf } from '../../media/filmColours';
import { hasSound, LONG_QUEUE, OF_MEDIA, runFfmpeg } from '../../media/ffmpeg';
import { checkNumbers } from './checkNumbers';
import { drawStill } from './drawStill';
import { listShownItems, type ShownItem } from '@/data/video_editor/look/listShownItems';

const FRAMES_PER_S = 30;

/** The path of an asset's file, where there still is one. */
export type FileOf = (cloudAssetId: string) => Promise<string | undefined>;

/** Makes one film of a timeline video, with everything where the editor shows it. */
export async function renderVideo(
  config: TimelineVideoConfig,
  fileOf: FileOf,
  target: string,
  signal?: AbortSignal,
) {
  const { resolution, duration } = checkNumbers(config);
  if (!(duration > 0)) throw new Error('A video without length can not be rendered.');
  const folder = await mkdtemp(join(tmpdir(), 'vesks-render-'));
  try {
    const graph = new Graph(config, folder);
    for (const shown of listShownItems(config)) {
      const { type, cloudAssetId } = shown.item;
      const isDrawn = type === 'text' || type === 'shape';
      const file = cloudAssetId ? await fileOf(cloudAssetId) : undefined;
      if (!isDrawn && !file) continue;
      if (isDrawn || type === 'image') {
        const still = await drawStill(shown, file, resolution);
        if (still) await graph.addStill(shown, still);
      } else await graph.addMedia(shown, file!);
    }
    await runFfmpeg(await graph.finish(target), [], signal);
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}

/** The inputs and filters of one run of ffmpeg. */
class Graph {
  private readonly inputs: string[] = [];
  private readonly filters: string[];
  private readonly sounds: string[] = [];
  private count = 0;
  private picture = 'ground';

  constructor(
    private readonly config: TimelineVideoConfig,
    private readonly folder: string,
  ) {
    const { width, height } = config.resolution;
    const source = `color=c=black:s=${width}x${height}:r=${FRAMES_PER_S}:d=${config.duration}`;
    this.filters = [`${source},format=yuv420p[ground]`];
  }

  async addStill(shown: ShownItem, { png, x, y }: { png: Buffer; x: number; y: number }) {
    const path = join(this.folder, `${this.count}.png`);
    await writeFile(path, png);
    const input = this.addInput('-i', path);
    // One frame, which stays: nothing is decoded again.
    const filter = `scale=out_color_matrix=${COLOURS},format=yuva420p`;
    this.overlay(`[${input}:v]${filter}`, shown, `${x}:${y}`);
  }

  async addMedia(shown: ShownItem, file: string) {
    const { item, look, start, end, cut } = shown;
    const isGif = item.type === 'gif';
    const skip = (item.trimStart ?? 0) + cut;
    const length = end - start;
    const input = isGif
      ? this.addInput(...OF_MEDIA, '-ignore_loop', '0', '-t', `${skip + length}`, '-i', file)
      : this.addInput(...OF_MEDIA, '-ss', `${skip}`, '-t', `${length}`, '-i', file);
    if (item.type !== 'audio') {
      const [width, height] = [look.width, look.height].map(side => Math.max(2, Math.round(side)));
      const fit = look.fit === 'contain' ? 'decrease' : 'increase';
      const colours = await keepColoursOf(file);
      const filters = [
        ...(isGif ? [`trim=start=${skip}`] : []),
        `setpts=PTS-STARTPTS+${start}/TB`,
        `fps=${FRAMES_PER_S}`,
        `scale=${width}:${height}:force_original_aspect_ratio=${fit}:${colours}`,
        ...(look.fit === 'contain' ? [] : [`crop=${width}:${height}`]),
        'setsar=1',
        'format=yuva420p',
        ...(look.opacity < 1 ? [`colorchannelmixer=aa=${Math.max(0, look.opacity)}`] : []),
        ...(look.rotation % 360 ? [turned(look.rotation)] : []),
      ];
      const place = `x=${look.x}-w/2:y=${look.y}-h/2`;
      this.overlay(`[${input}:v]${filters.join(',')}`, shown, place);
    }
    const isHeard = !isGif && !look.isMuted && look.volume > 0;
    if (isHeard && (await hasSound(file))) this.addSound(input, shown);
  }

  async finish(target: string) {
    const { duration } = this.config;
    const { length } = this.sounds;
    if (length) {
      // Mixing divides by the number of sounds, which all last as long as the film.
      const mix = `amix=inputs=${length}:duration=longest,volume=${length}`;
      this.filters.push(`${this.sounds.map(name => `[${name}]`).join('')}${mix}[sound]`);
    }
    const script = join(this.folder, 'graph.txt');
    await writeFile(script, this.filters.join(';\n'));
    return [
      ...this.inputs,
      '-filter_complex_script',
      script,
      '-map',
      `[${this.picture}]`,
      ...(length ? ['-map', '[sound]', '-c:a', 'aac', '-b:a', '160k'] : []),
      ...'-c:v libx264 -preset veryfast -crf 20 -pix_fmt yuv420p'.split(' '),
      ...colourArguments,
      '-t',
      `${duration}`,
      ...LONG_QUEUE,
      ...'-movflags +faststart -f mp4'.split(' '),
      target,
    ];
  }

  private addInput(...options: string[]) {
    this.inputs.push(...options);
    return this.count++;
  }

  private overlay(source: string, { start, end }: ShownItem, place: string) {
    const name = `v${this.filters.length}`;
    // Frames lie on thirtieths of a second, which are no round numbers.
    const times = `gte(t,${start}-0.001)*lt(t,${end}-0.001)`;
    this.filters.push(
      `${source}[${name}s]`,
      `[${this.picture}][${name}s]overlay=${place}:enable='${times}'[${name}]`,
    );
    this.picture = name;
  }

  private addSound(input: number, { item, look, start, end, cut }: ShownItem) {
    const name = `a${this.sounds.length}`;
    const whole = item.end - item.start;
    const fades = [
      ...(look.fadeIn > 0 ? [`min(1,(t+${cut})/${look.fadeIn})`] : []),
      ...(look.fadeOut > 0 ? [`max(0,min(1,(${whole - cut}-t)/${look.fadeOut}))`] : []),
    ];
    const delay = Math.round(start * 1000);
    const filters = [
      'aformat=sample_rates=44100:channel_layouts=stereo',
      'asetpts=PTS-STARTPTS',
      `atrim=0:${end - start}`,
      `volume='${[look.volume, ...fades].join('*')}':eval=frame`,
      `adelay=${delay}|${delay}`,
      'apad',
      `atrim=0:${this.config.duration}`,
    ];
    this.filters.push(`[${input}:a]${filters.join(',')}[${name}]`);
    this.sounds.push(name);
  }
}

const turned = (degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `rotate=${angle}:c=none:ow=rotw(${angle}):oh=roth(${angle})`;
};
