import type { EFileType, SubtitlesLine } from '@/data/content/records/veskRecords';
import type { YoutubeClip } from '../media_controller/mediaControls';

export interface MediaDetails {
  /** The picture's own size in pixels. */
  width: number;
  height: number;
  /** In seconds; of videos only. */
  duration?: number;
}

/** Lets an owner steer the player. */
export interface PlayerMethods {
  /** In seconds. */
  seek?: (seconds: number) => void;
  pause: () => void;
  play: () => void;
}

export interface VideoProgress {
  /** Both in seconds. */
  currentTime: number;
  duration: number;
}

export interface VideoPlayerProps {
  /** The address of the video, or the server's reference when its link has to be looked up. */
  mediaURI?: string | null;
  videoLinkRequired?: boolean;
  /** Another value builds the player anew; it goes on where it was. */
  subtitles?: unknown;
  /** Said when the video can't be played here; else that it failed. */
  unplayableText?: string;
  /** Shown over the picture, each in its time. */
  lines?: readonly SubtitlesLine[] | null;
  /** The first one shows before the video has begun, as a sample. */
  withSampleLine?: boolean;
  disablePlayPause?: boolean;
  disableSeekbar?: boolean;
  disableVolume?: boolean;
  disableFullscreen?: boolean;
  disableTimer?: boolean;
  tapAnywhereToPause?: boolean;
  /** At first; later changes are not followed. */
  paused?: boolean;
  /** Plays once it is loaded, and whenever the screen gets the focus. */
  isAutoPlay?: boolean;
  /** Without it, what plays by itself is silent until the user has stopped it once. */
  isMutedInitial?: boolean;
  /** A large one in the middle of the picture while it stands still. */
  withPlayButton?: boolean;
  resizeMode?: 'contain' | 'cover';
  onPlay?: () => void;
  onPause?: () => void;
  onEnd?: () => void;
  /** About four times a second. */
  onProgress?: (progress: VideoProgress) => void;
  onMethods?: (methods: PlayerMethods) => void;
  onMediaDetails?: (details: MediaDetails) => void;
  onEnterFullscreen?: () => void;
  onExitFullscreen?: () => void;
}

export interface MediaViewerProps extends VideoPlayerProps {
  mediaType?: EFileType | null;
  youtubeMedia?: YoutubeClip | null;
  /** With it a button over the media takes it away. */
  onRemoveMedia?: () => void;
  /** The YouTube player, and null when it goes. */
  setRef?: (player: PlayerMethods | null) => void;
  /** What the slides' player reports; keep the record as long as the size is the same. */
  initialSizes?: { width: number; height: number };
}
