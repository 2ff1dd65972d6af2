import { YOUTUBE_STILLS_URL } from '@/core/environment/environment';
import { youtubeUrlParser } from '@/shared/media/players/youtubeUrlParser';

/** The picture that YouTube shows of a video. */
export const youtubeStillAddress = (url: string) =>
  `${YOUTUBE_STILLS_URL}/vi/${youtubeUrlParser(url)}/0.jpg`;
