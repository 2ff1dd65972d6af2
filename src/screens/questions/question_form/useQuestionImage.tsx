import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import type { VeskQuestionState } from '@/data/content/vesk_question/veskQuestionState';
import { MediaModal } from '@/shared/media/MediaModal';
import { useMedia } from '@/shared/media/media_controller/useMedia';
import { formatFileTypesForWeb } from '@/data/uploads/media_files/formatFileTypesForWeb';
import { isWeb } from '@/platform/os';
import { changeQuestionImage, type QuestionFormState } from './questionImageActions';
import type { QuestionFormSettings } from './questionForms';

/** The local copy of a chosen image, shown until the server's own is there. */
interface ChosenImage {
  uri: string;
  /** Of the server's record, once it is uploaded. */
  id?: number;
}

const fileTypesForWeb = formatFileTypesForWeb({ image: true });

/** Lets the creator choose an image for the question, and uploads it at once. */
export function useQuestionImage(
  { mediaFrom, pickerFrom, trackedAs }: QuestionFormSettings,
  from: string,
) {
  const store = useStore<QuestionFormState>();
  const { media: image } = useSelector(veskQuestionSelector);
  const [chosen, setChosen] = useState<ChosenImage>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const isUploading = chosen !== undefined && chosen.id === undefined;

  // The question as it was when its form was left.
  const left = useRef<VeskQuestionState>(undefined);
  useEffect(() => {
    left.current = undefined;
    return () => void (left.current = veskQuestionSelector(store.getState()));
  }, [store]);

  async function upload(uri: string) {
    setChosen({ uri });
    const uploaded = await media.uploadImage();
    setChosen(uploaded && { uri, id: uploaded.media.id });
    const isSameQuestion = !left.current || left.current === store.getState().veskQuestion;
    if (uploaded && isSameQuestion) changeQuestionImage(store, uploaded.media);
  }

  const media = useMedia({
    fileTypesForWeb,
    from: mediaFrom,
    onMediaSelectionCB(_source, _mimeType, uri) {
      setIsPickerOpen(false);
      if (uri) void upload(uri);
    },
  });

  return {
    uri: chosen && (isUploading || chosen.id === image?.id) ? chosen.uri : image?.image_url,
    isUploading,
    choose: () => (isWeb ? void media.launchImageLibrary() : setIsPickerOpen(true)),
    remove() {
      const props = { question_type: trackedAs, from };
      store.dispatch(trackEvent({ event: 'delete_question_image', props }));
      changeQuestionImage(store, null);
    },
    dialogs: isWeb ? (
      media.dropZoneUploadingForWeb
    ) : (
      <MediaModal
        isVisible={isPickerOpen}
        onClose={() => setIsPickerOpen(false)}
        onSelectGallery={media.launchImageLibrary}
        onSelectCamera={media.launchImageCamera}
        onSelectStockImage={media.handleSelectOnlineMedia}
        from={pickerFrom}
      />
    ),
  };
}
