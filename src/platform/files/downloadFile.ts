import { Directory, File } from 'expo-file-system';
import { createUuid } from '@/platform/random/createUuid';
import type { DownloadFile } from './downloadFileType';

/** Each download has a folder of its own: it takes its name, and so its extension, from the server. */
export const downloadFile: DownloadFile = (url, folder) => {
  const running = new AbortController();
  const place = new Directory(folder, createUuid());
  place.create({ intermediates: true });
  const file = File.downloadFileAsync(url, place, { signal: running.signal }).then(
    // Nothing is known of a name without an extension, whatever the package's types say.
    ({ uri, type }) => ({ address: uri, type: type ?? '' }),
  );
  return { cancel: () => running.abort(), file };
};

const swept = new Set<string>();

/**
 * Deletes what an earlier run of the app has left in a folder. What this one has loaded stays: it may still be
 * waiting for its upload.
 */
export function sweepFolder(address: string) {
  if (swept.has(address)) return;
  swept.add(address);
  const folder = new Directory(address);
  if (folder.exists) folder.delete();
}
