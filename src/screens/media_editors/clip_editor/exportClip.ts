import { trimClip } from '@/platform/clip_export/trimClip';
import { isTrimmed, type Clip } from './clip';

export interface ClipExport {
  /** Address of the finished video. */
  file: Promise<string>;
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
  const file =
    trimClip && (music || isTrimmed(clip))
      ? trimClip(address, start, end, { onProgress, signal: running.signal, music: music?.uri })
      : Promise.resolve(address);
  // It may fail before somebody asks for it.
  file.catch(() => undefined);
  return {
    file,
    analytics,
    cancel: () => running.abort(),
    isCancelled: () => running.signal.aborted,
  };
}
