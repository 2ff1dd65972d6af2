import type { Ref } from 'react';

/** Times are in seconds; what the player can't tell yet is 0. */
export interface YoutubeHandle {
  /** Another video, or the same one from another second. */
  load(videoId: string, startAt: number): void;
  seek(seconds: number): void;
  play(): void;
  pause(): void;
  getCurrentTime(): Promise<number>;
  getDuration(): Promise<number>;
}

export const EYoutubeState = {
  unstarted: 'unstarted',
  ended: 'ended',
  playing: 'playing',
  paused: 'paused',
  buffering: 'buffering',
  cued: 'video cued',
} as const;
export type EYoutubeState = (typeof EYoutubeState)[keyof typeof EYoutubeState];

/** Fills its parent. What is given here counts for the first video. */
export interface YoutubePlayerProps {
  ref?: Ref<YoutubeHandle>;
  /** Address of the site whose player is shown in browsers. */
  site: string;
  /** A site of ours: on phones YouTube asks who shows its player. */
  owner: string;
  videoId: string;
  startAt?: number;
  isAutoPlay?: boolean;
  /** YouTube's own captions. */
  withCaptions?: boolean;
  /** What screen readers call it. */
  label?: string;
  onStateChange?: (state: EYoutubeState) => void;
}
