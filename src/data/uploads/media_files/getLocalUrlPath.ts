import { logError } from '@/core/activity/appActivitySlice';
import { VIDEO_EDITOR_CACHE_DIR } from '@/core/environment/environment';
import { coreHost } from '@/core/host/host';
import { downloadFile, sweepFolder } from '@/platform/files/downloadFile';

interface Options {
  /** A folder of the cache; that of the video editor unless given. */
  localPath?: string;
  /** What an earlier run of the app has loaded into the folder is deleted first. */
  withClearCache?: boolean;
}

/**
 * Loads a file to the device. `promise` gives its local address, or fails when the download does or
 * is cancelled. Nothing comes back when it could not even begin.
 */
export function getLocalUrlPath(
  url: string,
  { localPath = VIDEO_EDITOR_CACHE_DIR, withClearCache = true }: Options = {},
): { request: { cancel(): void }; promise: Promise<string> } | undefined {
  try {
    if (withClearCache) sweepFolder(localPath);
    const request = downloadFile(url, localPath);
    return { request, promise: request.file.then(({ address }) => address) };
  } catch (error) {
    coreHost().dispatch(logError({ event: 'getLocalUrlPath: error', error }));
    return undefined;
  }
}
