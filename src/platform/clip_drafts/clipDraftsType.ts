import type { PickedAudio } from '@/platform/media_picker/pickAudioType';

export interface ClipDraft {
  id: string;
  /** ms since 1970. */
  savedAt: number;
  /** All in seconds: the whole clip, and the part that was chosen. */
  duration: number;
  start: number;
  end: number;
  source: 'camera' | 'gallery';
  /** Lies under the clip. */
  music: PickedAudio | null;
}

/**
 * Videos of the editor. They outlive a restart, and stay when they were sent: a saved story can be cut anew
 * only from its draft.
 */
export interface ClipDrafts {
  /** The newest first. */
  list(): Promise<Array<ClipDraft & { thumbnail: string | null }>>;
  /** Address of the draft's whole clip. */
  open(id: string): Promise<string>;
  /** The clip itself is copied only when it is new. */
  save(draft: ClipDraft, address: string): Promise<void>;
  remove(id: string): Promise<void>;
}

/** A clip can have hundreds of megabytes: the oldest drafts give way. */
export const MOST_DRAFTS = 5;
