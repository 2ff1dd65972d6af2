import { logError } from '@/core/activity/appActivitySlice';
import { YOUTUBE_STILLS_URL } from '@/core/environment/environment';
import { coreHost, getIdentity } from '@/core/host/host';
import { CANCEL } from '@/core/workflows/CANCEL';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { storeMedia } from '@/data/uploads/media_files/storeMedia';
import type { UploadRequest } from '@/data/uploads/uploader/uploadRecords';
import { uploadToS3 } from '@/data/uploads/uploader/uploadToS3';
import { videoEndpoints } from '@/data/uploads/uploader/videoEndpoints';
import { youtubeUrlParser } from '@/shared/media/players/youtubeUrlParser';
import { tellFailure } from '@/ui/toasts/tellFailure';
import type { MediaState } from './mediaState';

/** The picture that YouTube shows of a video. */
export const youtubeStillAddress = (url: string) =>
  `${YOUTUBE_STILLS_URL}/vi/${youtubeUrlParser(url)}/0.jpg`;

const isNothingPicked = ({ mediaURI, youtubeMedia }: MediaState) => !mediaURI && !youtubeMedia;

/** Nothing, too, when it failed: that has been reported here. */
export async function uploadImage(state: MediaState): Promise<{ media: MediaRecord } | undefined> {
  if (isNothingPicked(state)) return undefined;
  try {
    return { media: await storeMedia({ ...state }) };
  } catch (error) {
    const { dispatch } = coreHost();
    dispatch(logError({ event: 'uploadImageForWeb: errpr', error }));
    tellFailure(error);
    return undefined;
  }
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
    ...videoEndpoints(),
    mediaType: EFileType.VIDEO,
    ...options,
  });
  const result = upload.then(({ taskId }) => ({ taskId, mediaUri: mediaURI }));
  return Object.assign(result, { [CANCEL]: upload[CANCEL] });
}

/** Fails when the server does not take the clip. */
export async function uploadYoutube(state: MediaState) {
  if (!state.youtubeMedia) return undefined;
  const media = await storeMedia(state);
  return { media, thumbnailUrl: youtubeStillAddress(media.media_url ?? state.youtubeMedia.url) };
}
