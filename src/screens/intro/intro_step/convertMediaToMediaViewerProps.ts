import { EFileType } from '@/data/content/records/veskRecords';
import { youtubeClipOf } from '@/shared/media/media_controller/mediaState';
import type { MediaViewerProps } from '@/shared/media/players/mediaViewerProps';
import type { CurrentIntro } from './currentIntro';

/** A saved intro for the viewer. */
export const convertMediaToMediaViewerProps = (intro: CurrentIntro): MediaViewerProps => ({
  mediaType: intro.file_type,
  mediaURI: intro.file_type === EFileType.IMAGE ? intro.image_url : intro.media_url,
  youtubeMedia: youtubeClipOf(intro),
  // The server names its videos; where they can be played has to be asked.
  videoLinkRequired: !intro.isVideoPathLocal,
});
