import { nanoid } from 'nanoid/non-secure';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { getErrorMessage } from '@/core/errors/describeError';
import { coreHost } from '@/core/host/host';
import { setVeskIntroDuration } from '@/data/content/open_vesk/createVeskActions';
import { EFileType } from '@/data/content/records/veskRecords';
import { downloadImage } from '@/data/uploads/media_files/downloadImage';
import { pickProblem } from '@/data/uploads/media_files/pickProblem';
import { fileAt } from '@/platform/files/fileAddress';
import { safeExtension } from '@/platform/files/safeExtension';
import { pickFromGallery, takeWithCamera } from '@/platform/media_picker/pickMedia';
import type { PickedMedia, PickOptions } from '@/platform/media_picker/pickMediaType';
import { isWeb } from '@/platform/os';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { launchVideoEditor, noteDrafts } from './launchVideoEditor';
import type { MediaContext } from './mediaContext';
import type { ConfirmationHook, MediaControls } from './mediaControls';
import { clearedMediaState, type MediaState } from './mediaState';
import { onMediaSelection } from './selectMedia';
import { uploadImage, uploadVideo, uploadYoutube } from './uploadMedia';

/** A stock photo: the screen gets a local copy of it. */
async function handleSelectOnlineMedia(context: MediaContext, url: string) {
  try {
    const { address, type } = await downloadImage(url);
    if (!context.isMounted) return;
    context.change({
      mediaURI: address,
      mimeType: type,
      mediaType: EFileType.IMAGE,
      ...(isWeb && { mediaFileForWeb: asFile(address, type) }),
    });
    context.options.onMediaSelectionCB?.(url, EFileType.IMAGE, address);
  } catch (error) {
    const { dispatch } = coreHost();
    dispatch(logError({ event: `handleSelectOnlineMedia${isWeb ? '' : 'Native'}: error`, error }));
    tellFailure(error);
  }
}

function asFile(address: string, type: string) {
  const picture = fileAt(address);
  return picture
    ? new File([picture], `${nanoid(10)}.${safeExtension(type, 'png')}`, { type })
    : null;
}

type MediaActions = Omit<MediaControls, keyof MediaState | 'dropZoneUploadingForWeb'>;

/** Everything a screen can ask of its controller. */
export function createMediaActions(context: MediaContext): MediaActions {
  const trackPick = (media_type: string, props: object = { from: context.options.from }) =>
    coreHost().dispatch(trackEvent({ event: 'add_media', props: { media_type, ...props } }));

  /** A cancelled pick is silent, a failed one is told. */
  async function take(pick: Promise<PickedMedia | null>) {
    try {
      const picked = await pick;
      if (picked) await onMediaSelection(context, picked);
    } catch (error) {
      context.showError(pickProblem(error));
    }
  }

  const setHook = (hook: unknown) => {
    context.confirm = typeof hook === 'function' ? (hook as ConfirmationHook) : undefined;
  };

  return {
    launchImageCamera(hook) {
      setHook(hook);
      trackPick('camera', {});
      void take(takeWithCamera(photoOptions));
    },
    async launchImageLibrary(hook) {
      setHook(hook);
      trackPick('upload_media');
      if (isWeb) context.openFileDialog?.();
      else await take(pickFromGallery(imageGalleryOptions));
    },
    launchLibrary() {
      trackPick('upload_media');
      if (isWeb) context.openFileDialog?.();
      else void take(pickFromGallery(galleryOptions));
    },
    async launchVideoEditor(launch = {}) {
      try {
        return await launchVideoEditor(context, launch);
      } catch (error) {
        context.showError(getErrorMessage(error));
        return undefined;
      }
    },
    handleSelectOnlineMedia: url => handleSelectOnlineMedia(context, url),
    setYoutubeMedia(clip) {
      context.change({
        mimeType: null,
        mediaURI: null,
        mediaType: EFileType.YOUTUBE,
        youtubeMedia: clip,
        isMediaSizeExceeded: false,
      });
      context.options.onYoutubeSuccess?.(clip);
    },
    setGoogleSlidesMedia(media) {
      context.change({
        mimeType: null,
        mediaURI: media.media_url,
        media,
        mediaType: EFileType.GOOGLE_SLIDES,
        youtubeMedia: null,
        isMediaSizeExceeded: false,
      });
    },
    clearState() {
      context.change(clearedMediaState);
      coreHost().dispatch(setVeskIntroDuration(null));
      void noteDrafts(context);
    },
    uploadImage: () => uploadImage(context.state()),
    uploadVideo: options => uploadVideo(context.state(), options),
    uploadYoutube: () => uploadYoutube(context.state()),
  };
}

/** Wider pictures are scaled down, in pixels. */
const compressImageMaxWidth = 800;

const photoOptions: PickOptions = { mediaType: 'photo', compressImageMaxWidth };
const imageGalleryOptions: PickOptions = { mediaType: 'photo', compressImageMaxWidth };
const galleryOptions: PickOptions = { mediaType: 'any', compressImageMaxWidth };
