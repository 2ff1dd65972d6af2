import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  /** In seconds. */
  seek(seconds: number): void;
  /** Turns it on, in browsers off again too. There everything in the next `videoStage` is shown. */
  toggleFullscreen(): void;
}

/** Marks the view that goes full screen with its video: controls and captions stay with it. */
export const videoStage = { 'video-stage': '' };

export interface VideoViewProps {
  ref?: Ref<VideoHandle>;
  /** Address of the video. */
  source: string;
  paused: boolean;
  muted?: boolean;
  /** "cover" fills the box and cuts off what is too much. */
  resizeMode?: 'contain' | 'cover';
  /** What screen readers call it. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  /** Sizes in pixels, 0 where the picture can't be shown; the duration in seconds. */
  onLoad?: (details: { duration: number; width: number; height: number }) => void;
  /** The position in seconds, about four times a second. */
  onProgress?: (seconds: number) => void;
  onEnd?: () => void;
  /** Started or stopped by somebody else than its owner: by a key, or by the system's own controls. */
  onPlayingChange?: (isPlaying: boolean) => void;
  onFullscreenChange?: (isFullscreen: boolean) => void;
  onError?: (error: unknown) => void;
  /** The system doesn't let it play now, as browsers do with sound that nobody asked for. */
  onRefused?: () => void;
}
