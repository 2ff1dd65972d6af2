import { File, FileMode } from 'expo-file-system';
import type { LocalFile } from './localFile';

/** Some packages give bare paths. */
export const nativeFile = (address: string) =>
  new File(address.startsWith('/') ? `file://${address}` : address);

/** Fails when there is no such file. */
export async function openLocalFile(address: string): Promise<LocalFile> {
  const file = nativeFile(address);
  if (!file.exists) throw new Error('There is no such file on the device.');
  return {
    size: file.size,
    type: file.type,
    slice: (start, end) => ({
      size: end - start,
      async arrayBuffer() {
        const handle = file.open(FileMode.ReadOnly);
        try {
          handle.offset = start;
          return handle.readBytes(end - start).buffer;
        } finally {
          handle.close();
        }
      },
    }),
  };
}
