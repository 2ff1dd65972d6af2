import type { File, UploadOptions, UploadResult } from 'expo-file-system';
import { IS_IOS } from '@/platform/os';
import type { SendOptions } from './putSliceType';

/** In seconds without a byte: the system itself would wait for a dead line far longer, or for ever. */
const PATIENCE = 120;

/**
 * Lets the system send a file: it tells of each piece that has left, keeps the bytes out of the app's memory, and
 * goes on while an iPhone sleeps.
 */
export async function sendFile(
  file: File,
  url: string,
  { signal, onSent, ...options }: SendOptions & Omit<UploadOptions, 'signal' | 'onProgress'>,
): Promise<UploadResult> {
  let idle = 0;
  const task = file.createUploadTask(url, {
    ...options,
    // Without one iPhones name a type of their own, which the address may not be signed for.
    ...(IS_IOS && { headers: { 'Content-Type': '' } }),
    signal,
    onProgress({ bytesSent }) {
      idle = 0;
      onSent(bytesSent);
    },
  });
  // Counted rather than measured: nothing is late when the app itself has slept.
  const timer = setInterval(() => {
    idle += 1;
    if (idle > PATIENCE) task.cancel();
  }, 1000);
  try {
    return await task.uploadAsync();
  } finally {
    clearInterval(timer);
    task.release();
  }
}
