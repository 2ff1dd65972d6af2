import { safeExtension } from './safeExtension';

/** Beyond so many the oldest are given up: each keeps its file alive until then. */
const MOST = 60;

const files = new Map<string, Blob>();

const bare = (address: string) => address.split('#')[0];

/**
 * In a browser: an address under which a file can be shown and read. It ends in the file's extension,
 * as a path on a phone does.
 */
export function addressOfFile(file: Blob): string {
  const name = file instanceof File ? file.name : '';
  const address = URL.createObjectURL(file);
  files.set(address, file);
  if (files.size > MOST) releaseFile(files.keys().next().value!);
  return `${address}#file.${safeExtension(name, safeExtension(file.type, 'bin'))}`;
}

export const fileAt = (address: string) => files.get(bare(address));

function releaseFile(address: string) {
  if (files.delete(bare(address))) URL.revokeObjectURL(bare(address));
}
