import type { Backend } from '../server/Backend';
import { startProcessing } from '../processing/tasks';
import { readVideoFile } from '../media/readVideoFile';
import { BUCKET } from './slots';

/** Puts a whole file into the storage; its task begins at once, and only the first time. */
export async function storeObject(key: string, path: string, { store, files }: Backend) {
  const address = files.keep(path, `${BUCKET}/${key}`);
  const sizes = await readVideoFile(files.path(`${BUCKET}/${key}`));
  // The state may have been reset meanwhile.
  const upload = store.uploads.get(key);
  if (!upload || upload.isStored) return;
  store.uploads.change(key, { isStored: true });
  startProcessing(upload.task, upload.kind, { address, ...sizes }, store);
}
