import type { ClipDraft } from '@/platform/clip_drafts/clipDraftsType';

/** A video in the editor. */
export interface Clip extends Omit<ClipDraft, 'savedAt'> {
  address: string;
  /** In pixels, 0 until it is loaded and where there is no picture of it. */
  width: number;
  height: number;
  /** Something here is not in the draft yet. */
  isChanged: boolean;
  /** It came out of the drafts. */
  isReopened: boolean;
}

export const newClip = (address: string, source: Clip['source'], id: string): Clip => ({
  id,
  address,
  source,
  duration: 0,
  start: 0,
  end: 0,
  width: 0,
  height: 0,
  music: null,
  isChanged: true,
  isReopened: false,
});

/** Tenths of a second don't count: players jump to the nearest frame. */
export const isTrimmed = ({ start, end, duration }: Clip) => start > 0.1 || end < duration - 0.1;

/** What the editor tells about a finished video. */
export const analyticsOf = ({ source, width, height, start, end }: Clip) =>
  JSON.stringify({
    export_success: true,
    video_count: 1,
    sources: { camera: source === 'camera' ? 1 : 0, gallery: source === 'gallery' ? 1 : 0 },
    video_resolutions: width ? [`${width}x${height}`] : [],
    video_duration: end - start,
    sdk_version: 'vesks-1',
    ppt_effects: {},
    camera_effects: [],
  });
