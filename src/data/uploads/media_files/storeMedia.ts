import { nanoid } from 'nanoid/non-secure';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { safeExtension } from '@/platform/files/safeExtension';
import { IS_IOS, isWeb } from '@/platform/os';
import type { MediaState } from '@/shared/media/media_controller/mediaState';
import { fitPicture } from './fitPicture';
import { createGoogleSlides, createMedia, storePicture } from './mediaApi';

/** A picture, a YouTube clip or slides as they were picked; the server hasn't got them yet. */
export type PickedMedia = Pick<
  MediaState,
  'media' | 'mediaURI' | 'mediaType' | 'mimeType' | 'youtubeMedia' | 'mediaFileForWeb'
>;

const uploads = new WeakMap<PickedMedia, Promise<MediaRecord>>();

/** Whoever needs the same pick again gets the same record, also when what came after has failed. */
export function storeMedia(picked: PickedMedia): Promise<MediaRecord> {
  const upload = uploads.get(picked) ?? send(picked);
  uploads.set(picked, upload);
  upload.catch(() => uploads.delete(picked));
  return upload;
}

async function send(picked: PickedMedia): Promise<MediaRecord> {
  const { media, mediaType, youtubeMedia } = picked;
  if (mediaType === EFileType.GOOGLE_SLIDES && media) return createGoogleSlides(media);
  if (youtubeMedia) return createFromClip(youtubeMedia);
  return isWeb ? createFromFile(picked) : createFromAddress(picked);
}

const createFromClip = (clip: NonNullable<PickedMedia['youtubeMedia']>) =>
  createMedia([
    ['file', clip.url],
    ['file_type', EFileType.YOUTUBE],
    ['video_start_at', String(clip.video_start_at ?? 0)],
    ['video_ends_at', String(clip.video_end_at ?? '')],
    ['is_cc_enabled', String(clip.is_cc_enabled)],
  ]);

/** In pixels: sharp over the whole width of a laptop. */
const MOST_WIDTH = 1600;

async function createFromFile({ mediaFileForWeb: file, mediaType }: PickedMedia) {
  if (!file) throw new Error('There is no file to upload.');
  const sent = await fitPicture(file, MOST_WIDTH);
  const ending = sent === file ? file.name.split('/').at(-1) : sent.type.split('/')[1];
  return createMedia([
    ['file', sent, `${nanoid(10)}.${ending}`],
    ['file_type', mediaType ?? EFileType.IMAGE],
  ]);
}

function createFromAddress({ mediaURI, mimeType }: PickedMedia) {
  const uri = mediaURI ?? '';
  const extension = safeExtension((IS_IOS && mimeType) || uri, 'jpg');
  return storePicture(uri, mimeType || 'image/jpeg', extension);
}
