import { trimClip } from '@/platform/clip_export/trimClip';
import { isTrimmed, type Clip } from './clip';

export interface ClipExport {
  /** Gives the address of the finished video, which is written once; after a failure it is written anew. */
  getFile(): Promise<string>;
  analytics: string;
  cancel(): void;
  isCancelled(): boolean;
}

/** A clip that was left as it is is its own export. */
export function exportClip(
  clip: Clip,
  analytics: string,
  onProgress: (part: number) => void = () => undefined,
): ClipExport {
  const running = new AbortController();
  const { address, start, end, music } = clip;
  const write = async () =>
    trimClip && (music || isTrimmed(clip))
      ? trimClip(address, start, end, { onProgress, signal: running.signal, music: music?.uri })
      : address;
  let file: Promise<string> | undefined;
  const getFile = () => {
    file ??= write().catch((error: unknown) => {
      file = undefined;
      throw error;
    });
    return file;
  };
  // It may fail before somebody asks for it.
  getFile().catch(() => undefined);
  return {
    getFile,
    analytics,
    cancel: () => running.abort(),
    isCancelled: () => running.signal.aborted,
  };
}
