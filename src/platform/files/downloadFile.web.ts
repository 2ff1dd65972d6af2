import type { DownloadFile } from './downloadFileType';
import { addressOfFile } from './fileAddress';

export const downloadFile: DownloadFile = url => {
  const running = new AbortController();
  const download = async () => {
    const answer = await fetch(url, { signal: running.signal });
    if (!answer.ok) throw new Error(`The file could not be loaded: ${answer.status}.`);
    const file = await answer.blob();
    return { address: addressOfFile(file), type: file.type };
  };
  return { cancel: () => running.abort(), file: download() };
};

/** Browsers keep no folders. */
export function sweepFolder(_address: string) {}
