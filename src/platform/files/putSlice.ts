import { Directory, File, Paths } from 'expo-file-system';
import { createUuid } from '@/platform/random/createUuid';
import type { PutSlice } from './putSliceType';
import { sendFile } from './sendFile';

const folder = new Directory(Paths.cache, 'parts');
let isSwept = false;

/** What an earlier run of the app was sending when it ended is of no use. */
function sweep() {
  if (!isSwept && folder.exists) folder.delete();
  isSwept = true;
  folder.create({ idempotent: true });
}

/** In bytes: a part may be too large for a phone's memory. */
const STEP = 5 * 1024 ** 2;

/** The system sends whole files only: the piece becomes one for as long as it travels. */
export const putSlice: PutSlice = async (url, slice, options) => {
  sweep();
  const part = new File(folder, createUuid());
  try {
    for (let at = 0; at < slice.size; at += STEP) {
      // Else the app would stand still until a long film is copied.
      if (at > 0) await new Promise(resolve => setTimeout(resolve, 0));
      const step = slice.slice(at, Math.min(at + STEP, slice.size));
      part.write(new Uint8Array(await step.arrayBuffer()), { append: at > 0 });
    }
    const { status, headers } = await sendFile(part, url, { ...options, httpMethod: 'PUT' });
    // Each system writes the names its own way.
    const etag = Object.entries(headers).find(([name]) => name.toLowerCase() === 'etag');
    return { status, etag: etag?.[1] ?? null };
  } finally {
    if (part.exists) part.delete();
  }
};
