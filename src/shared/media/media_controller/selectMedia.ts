import { i18n } from '@/core/texts/i18n';
import { EFileType } from '@/data/content/records/veskRecords';
import type { FileTypesForWeb } from '@/data/uploads/media_files/formatFileTypesForWeb';
import { MAX_MEDIA_SIZE } from '@/data/uploads/media_files/mediaLimits';
import { openPhotoEditor } from '@/data/uploads/media_files/openPhotoEditor';
import { pickProblem } from '@/data/uploads/media_files/pickProblem';
import { showAlert } from '@/platform/alert/showAlert';
import { addressOfFile } from '@/platform/files/fileAddress';
import { UnreadablePicture } from '@/platform/media_picker/pickErrors';
import type { PickedMedia } from '@/platform/media_picker/pickMediaType';
import { refuseDamaged } from '@/platform/media_picker/refuseDamaged';
import { canShowPicture } from '@/platform/photo_editor/canShowPicture';
import type { MediaContext } from './mediaContext';

/** Hands a pick to the screen, through the confirmation where there is one. */
function handleMediaSelectionCB(
  context: MediaContext,
  finalUri: string,
  source: string | File,
  mimeType?: string,
) {
  const handOver = () => context.options.onMediaSelectionCB?.(source, mimeType, finalUri);
  if (context.confirm) context.confirm(finalUri, () => context.isMounted && handOver());
  else handOver();
}

const isTooLarge = ({ options }: MediaContext, size: number) =>
  size > (options.maxFileSize ?? MAX_MEDIA_SIZE);

/** A picture of the phone's camera or gallery: it goes through the photo editor first. */
export async function onMediaSelection(context: MediaContext, { path, mime, size }: PickedMedia) {
  if (mime === 'image/gif') {
    showAlert({
      title: i18n.t('common.uploadedGifMessage'),
      buttons: [{ text: i18n.t('common.ok') }],
    });
    return;
  }
  context.change({ youtubeMedia: null, isMediaSizeExceeded: null });
  if (mime.startsWith('video/')) {
    takeVideo(context, path, size);
    return;
  }
  await openPhotoEditor({
    uri: path,
    onSuccess(mediaURI) {
      context.change({
        mediaType: EFileType.IMAGE,
        mimeType: mime,
        mediaURI,
        isMediaSizeExceeded: isTooLarge(context, size),
      });
      handleMediaSelectionCB(context, mediaURI, path, mime);
    },
  });
}

function takeVideo(context: MediaContext, mediaURI: string, size: number) {
  context.change({
    mediaType: EFileType.VIDEO,
    mediaURI,
    videoMeta: { size: size / 1_000_000 },
    isMediaSizeExceeded: isTooLarge(context, size),
  });
  context.options.onMediaSelectionCB?.(mediaURI, EFileType.VIDEO);
}

/** The browser's dialog lets any file through once "All files" is chosen there. */
const isOfKind = (file: File, types: FileTypesForWeb) =>
  Object.keys(types).some(type => file.type.startsWith(type.replace('*', '')));

/** A file of the web app's dialog goes on as it is. */
export async function onWebFileUpload(context: MediaContext, file: File, types: FileTypesForWeb) {
  if (!isOfKind(file, types)) {
    const wanted = 'video/*' in types ? 'chooseVideoOrPicture' : 'choosePicture';
    showAlert({ title: i18n.t(`common.${wanted}`), buttons: [{ text: i18n.t('common.ok') }] });
    return;
  }
  const mediaType = file.type.split('/')[0] as EFileType;
  const mediaURI = addressOfFile(file);
  const isMediaSizeExceeded = isTooLarge(context, file.size);
  try {
    await refuseDamaged(file);
    const isReadable =
      mediaType !== EFileType.IMAGE || isMediaSizeExceeded || (await canShowPicture(mediaURI));
    if (!isReadable) throw new UnreadablePicture();
  } catch (error) {
    context.showError(pickProblem(error));
    return;
  }
  context.change({
    youtubeMedia: null,
    mediaType,
    mediaURI,
    mediaFileForWeb: file,
    isMediaSizeExceeded,
    ...(mediaType === EFileType.VIDEO && { videoMeta: { size: file.size / 1_000_000 } }),
  });
  handleMediaSelectionCB(context, mediaURI, file);
}
