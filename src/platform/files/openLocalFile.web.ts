import { fileAt } from './fileAddress';
import type { LocalFile } from './localFile';

/** Files of a browser have addresses as long as the page lives. */
export async function openLocalFile(address: string): Promise<LocalFile> {
  return fileAt(address) ?? (await fetch(address)).blob();
}
