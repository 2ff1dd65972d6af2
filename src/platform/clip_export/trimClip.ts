import type { TrimClip } from './trimClipType';

/** Null where the system can't: iPhones trim while the video is picked. */
export const trimClip: TrimClip | null = null;
