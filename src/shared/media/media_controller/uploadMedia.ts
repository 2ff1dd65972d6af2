import { nanoid } from 'nanoid/non-secure';
import { logError } from '@/core/activity/appActivitySlice';
import { YOUTUBE_STILLS_URL } from '@/core/environment/environment';
import { coreHost, getIdentity } from '@/core/host/host';
import { CANCEL } from '@/core/workflows/CANCEL';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { createMedia } from '@/data/uploads/media_files/mediaApi';
import type { UploadRequest } from '@/data/uploads/uploader/uploadRecords';
import { uploadToS3 } from '@/data/uploads/uploader/uploadToS3';
import { formFile } from '@/platform/files/formFile';
import { safeExtension } from '@/platform/files/safeExtension';
import { IS_IOS, isWeb } from '@/platform/os';
import { youtubeUrlParser } from '@/shared/media/players/youtubeUrlParser';
import { tellFailure } from '@/ui/toasts/tellFailure';
import type { MediaState } from './mediaState';

/** The picture that YouTube shows of a video. */
const youtubeStillAddress = (url: string) =>
  `${YOUTUBE_STILLS_URL}/vi/${youtubeUrlParser(url)}/0.jpg`;

const isNothingPicked = ({ mediaURI, youtubeMedia }: MediaState) => !mediaURI && !youtubeMedia;

/** Nothing, too, when it failed: that has been reported here. */
export async function uploadImage(state: MediaState): Promise<{ media: MediaRecord } | undefined> {
  if (isNothingPicked(state)) return undefined;
  try {
    return { media: await (isWeb ? createFromFile(state) : createFromAddress(state)) };
  } catch (error) {
    const { dispatch } = coreHost();
    dispatch(logError({ event: 'uploadImageForWeb: errpr', error }));
    tellFailure(error);
    return undefined;
  }
}

function createFromFile({ mediaFileForWeb: file, mediaType }: MediaState) {
  if (!file) throw new Error('There is no file to upload.');
  const name = `${nanoid(10)}.${file.name.split('/').at(-1)}`;
  return createMedia([
    ['file', file, name],
    ['file_type', mediaType ?? EFileType.IMAGE],
  ]);
}

async function createFromAddress({ mediaURI, mimeType, mediaType }: MediaState) {
  const uri = mediaURI ?? '';
  const extension = safeExtension((IS_IOS && mimeType) || uri, 'jpg');
  const name = `${nanoid(10)}.${extension}`;
  return createMedia([
    ['file', await formFile(uri, name, mimeType || 'image/jpeg'), name],
    ['file_type', mediaType ?? EFileType.IMAGE],
    ['media_url', ''],
  ]);
}

/** Fails when the upload does. A cancelled workflow ends it. */
export function uploadVideo(
  state: MediaState,
  options: Pick<UploadRequest, 'signal' | 'onTryAgain' | 'onProgress'> = {},
) {
  if (isNothingPicked(state)) return Promise.resolve(undefined);
  const { mediaURI, mediaFileForWeb } = state;
  const upload = uploadToS3({
    uri: mediaURI,
    file: mediaFileForWeb,
    orgId: getIdentity().organization.id ?? 0,
    endpoint: '/s3_upload_url/',
    multiPartEndpoints: {
      preSignEndpoint: '/presign_multi_part_upload_urls/',
      completeEndpoint: '/complete_multi_part_upload/',
    },
    mediaType: EFileType.VIDEO,
    ...options,
  });
  const result = upload.then(({ taskId }) => ({ taskId, mediaUri: mediaURI }));
  return Object.assign(result, { [CANCEL]: upload[CANCEL] });
}

/** Fails when the server does not take the clip. */
export async function uploadYoutube({ youtubeMedia: clip }: MediaState) {
  if (!clip) return undefined;
  const media = await createMedia([
    ['file', clip.url],
    ['file_type', EFileType.YOUTUBE],
    ['video_start_at', String(clip.video_start_at ?? 0)],
    ['video_ends_at', String(clip.video_end_at ?? '')],
    ['is_cc_enabled', String(clip.is_cc_enabled)],
  ]);
  return { media, thumbnailUrl: youtubeStillAddress(media.media_url ?? clip.url) };
}
