import { readFile } from 'node:fs/promises';
import type { ResizeTarget } from '@/data/video_editor/assets/cloudAssetRecords';
import { nanoid } from 'nanoid';
import { requireCreator, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { colourArguments, keepColoursOf } from '../media/filmColours';
import { AS_MP4, LONG_QUEUE, OF_MEDIA, runFfmpeg } from '../media/ffmpeg';
import { mediaTypeOf } from '../media/mediaTypeOf';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, queryOf, textOf, wholeNumber } from '../server/input';
import { localAddress } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { ASSET_BUCKET } from '../uploads/buckets';
import { Jobs } from './Jobs';
import { assetFile } from './render/assetFile';
import { canvasPackage } from './render/canvas';
import type { StoredRendition } from './videoRecords';

const PATH = '/api/cloud_assets_processing/resize';

/** Copies of pictures and films that are no larger than the frame that they are for. */
export const renditionRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;
  const jobs = new Jobs(backend.timers);
  const start = (task: StoredRendition) => {
    const end = (status: StoredRendition['status']) => {
      if (store.renditions.get(task.taskId)) store.renditions.change(task.taskId, { status });
    };
    const work = async (signal: AbortSignal) => {
      await addRendition(task, backend, signal);
      end('DONE');
    };
    jobs.start(`rendition ${task.taskId}`, work, () => end('FAILED'));
  };

  app.post(PATH, async request => {
    const user = signedInUser(request, store);
    const { cloudAssetId, resolution } = bodyOf(request);
    const asset = store.cloudAssets.get(textOf(cloudAssetId, 'cloudAssetId'));
    if (!asset) throw new Refusal(404, 'There is no such asset.');
    requireCreator(user, asset.orgId);
    const taskId = nanoid(12);
    const task: StoredRendition = {
      taskId,
      cloudAssetId: asset.id,
      resolution: targetOf(resolution),
      status: 'RUNNING',
    };
    start(store.renditions.put(taskId, task));
    return { taskId };
  });

  app.get(`${PATH}/task`, async request => {
    const user = signedInUser(request, store);
    const task = store.renditions.get(queryOf(request).taskId);
    const asset = store.cloudAssets.get(task?.cloudAssetId);
    if (!task || !asset) throw new Refusal(404, 'There is no such task.');
    requireMember(user, asset.orgId);
    if (task.status === 'RUNNING') start(task);
    return { cloudAssetProcessingTask: { status: task.status } };
  });
};

function targetOf(resolution: unknown): ResizeTarget {
  const { width, height } = isRecord(resolution) ? resolution : {};
  if (width && !height) return { width: wholeNumber(width, 'width') };
  if (height && !width) return { height: wholeNumber(height, 'height') };
  throw new Refusal(400, '"resolution" has to name a width or a height.');
}

async function addRendition(
  { cloudAssetId, resolution }: StoredRendition,
  { store, files }: Backend,
  signal: AbortSignal,
) {
  const asset = store.cloudAssets.get(cloudAssetId);
  if (!asset) return;
  const source = await assetFile(asset.storage.url, files);
  const key = nanoid(20);
  const name = `${ASSET_BUCKET}/${key}`;
  if (asset.fileType === 'image') files.write(name, await scalePicture(source, resolution));
  else {
    files.write(name, '');
    const { width, height } = resolution;
    const size = width ? `'min(${width},iw)':-2` : `-2:'min(${height},ih)'`;
    const filter = `scale=${size}:${await keepColoursOf(source)}`;
    const args = [...OF_MEDIA, '-i', source, '-vf', filter, ...(await encodingOf(source))];
    // Recordings of browsers may begin with seconds of sound alone.
    await runFfmpeg([...args, ...colourArguments, ...LONG_QUEUE, files.path(name)], [], signal);
  }

  // Others may have come meanwhile.
  const current = store.cloudAssets.get(cloudAssetId);
  if (!current) return;
  const url = localAddress(`/${name}`);
  const storage = { type: 's3' as const, url, bucket: ASSET_BUCKET, key, taskId: key };
  const storageByResolution = [...(current.storageByResolution ?? []), { resolution, storage }];
  store.cloudAssets.change(cloudAssetId, { storageByResolution });
}

/** Upright as a browser shows it: photos of phones say how they have to be turned. */
async function scalePicture(source: string, { width, height }: ResizeTarget) {
  const { createCanvas, loadImage } = canvasPackage();
  const picture = await loadImage(await readFile(source));
  const scale = Math.min(1, width ? width / picture.width : height! / picture.height);
  const size = [picture.width, picture.height].map(side => Math.max(1, Math.round(side * scale)));
  const canvas = createCanvas(size[0], size[1]);
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, size[0], size[1]);
  const isPhoto = (await mediaTypeOf(source)) === 'image/jpeg';
  return isPhoto ? canvas.encode('jpeg', 88) : canvas.encode('png');
}

/** Films that browsers record stay what they are; all others become what every browser plays. */
const encodingOf = async (source: string) =>
  (await mediaTypeOf(source)) === 'video/webm'
    ? '-c:v libvpx -deadline realtime -cpu-used 8 -b:v 2500k -c:a libopus -f webm'.split(' ')
    : AS_MP4;
