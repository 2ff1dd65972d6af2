import { File, FileMode } from 'expo-file-system';
import type { FileSlice, LocalFile } from './localFile';

/** Some packages give bare paths. */
export const nativeFile = (address: string) =>
  new File(address.startsWith('/') ? `file://${address}` : address);

const sliceOf = (file: File, start: number, end: number): FileSlice => ({
  size: end - start,
  slice: (from, to) => sliceOf(file, start + from, start + to),
  async arrayBuffer() {
    const handle = file.open(FileMode.ReadOnly);
    try {
      handle.offset = start;
      return handle.readBytes(end - start).buffer;
    } finally {
      handle.close();
    }
  },
});

/** Fails when there is no such file. */
export async function openLocalFile(address: string): Promise<LocalFile> {
  const file = nativeFile(address);
  if (!file.exists) throw new Error('There is no such file on the device.');
  const { size, type } = file;
  return { size, type, slice: (start, end) => sliceOf(file, start, end) };
}
