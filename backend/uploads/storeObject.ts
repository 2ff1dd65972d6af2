import { EEnhanceType } from '@/data/content/records/veskRecords';
import type { Backend } from '../server/Backend';
import { startProcessing, versionsOf } from '../processing/tasks';
import { readVideoFile } from '../media/readVideoFile';
import { clearSpeech } from '../processing/clearSpeech';
import { ASSET_BUCKET, BUCKET } from './buckets';

/** Puts a whole file into the storage; its task begins at once, and only the first time. */
export async function storeObject(key: string, path: string, backend: Backend) {
  const { store, files } = backend;
  if (store.uploads.get(key)?.kind === 'asset') {
    files.keep(path, `${ASSET_BUCKET}/${key}`);
    store.uploads.change(key, { isStored: true });
    return;
  }
  const address = files.keep(path, `${BUCKET}/${key}`);
  const sizes = await readVideoFile(files.path(`${BUCKET}/${key}`));
  // The state may have been reset meanwhile.
  const upload = store.uploads.get(key);
  if (!upload || upload.isStored || upload.kind === 'asset') return;
  store.uploads.change(key, { isStored: true });
  startProcessing(upload.task, upload.kind, { address, ...sizes }, store);
  if (upload.kind === 'video' && sizes.duration) void improveSpeech(upload.task, key, backend);
}

/** Takes some seconds for long films; until then the second version plays the original. */
async function improveSpeech(task: string, key: string, { store, files }: Backend) {
  const address = await clearSpeech(`${BUCKET}/${key}`, files);
  if (!address || !store.tasks.get(task)) return;
  store.tasks.change(task, { clearSpeech: address });
  for (const { id, enhance_type, s3_video_url } of versionsOf(task, store)) {
    const isEnhanced = enhance_type === EEnhanceType.speech_enhancement;
    if (isEnhanced && s3_video_url) store.media.change(id, { s3_video_url: address });
  }
}
