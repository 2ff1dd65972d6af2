import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import type { MediaControls, UseMediaOptions, YoutubeClip } from './mediaControls';

export type MediaState = Pick<
  MediaControls,
  | 'media'
  | 'mediaURI'
  | 'mediaType'
  | 'mimeType'
  | 'videoMeta'
  | 'youtubeMedia'
  | 'mediaFileForWeb'
  | 'lastDraft'
  | 'isMediaSizeExceeded'
>;

export function youtubeClipOf(media: MediaRecord | null): YoutubeClip | null {
  if (media?.file_type !== EFileType.YOUTUBE) return null;
  const { media_url, video_start_at, video_ends_at, is_cc_enabled } = media;
  return { url: media_url ?? '', video_start_at, video_end_at: video_ends_at, is_cc_enabled };
}

export const initialMediaState = ({
  initialMediaUri = null,
  initialMedia = null,
}: UseMediaOptions): MediaState => ({
  media: initialMedia,
  mediaURI: initialMediaUri,
  mediaType: initialMedia?.file_type ?? null,
  mimeType: '',
  videoMeta: null,
  youtubeMedia: youtubeClipOf(initialMedia),
  mediaFileForWeb: null,
  lastDraft: null,
  isMediaSizeExceeded: null,
});

/** What was picked is gone; `media` and the browser's file stay, as saves may still need them. */
export const clearedMediaState = {
  mediaURI: null,
  mediaType: null,
  mimeType: null,
  videoMeta: null,
  youtubeMedia: null,
  isMediaSizeExceeded: null,
} as const satisfies Partial<MediaState>;
