import { addressOfFile } from '@/platform/files/fileAddress';
import { openLocalFile } from '@/platform/files/openLocalFile';
import { editImage } from '@/platform/photo_editor/editImage';

/** The browser's dialog gives photos as the camera made them: many times larger than they are ever shown. */
export async function fitPicture(file: Blob, maxWidth: number): Promise<Blob> {
  if (!/jpeg|png|webp/.test(file.type)) return file;
  const { address, size } = await editImage(addressOfFile(file), { maxWidth });
  return size < file.size ? ((await openLocalFile(address)) as Blob) : file;
}
