import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import type { VeskQuestionState } from '@/data/content/vesk_question/veskQuestionState';
import { usePicturePicker } from '@/shared/media/usePicturePicker';
import { isWeb } from '@/platform/os';
import { changeQuestionImage, type QuestionFormState } from './questionImageActions';
import type { QuestionFormSettings } from './questionForms';

/** The local copy of a chosen image, shown until the server's own is there. */
interface ChosenImage {
  uri: string;
  /** Of the server's record, once it is uploaded. */
  id?: number;
}

/** Lets the creator choose an image for the question, and uploads it at once. */
export function useQuestionImage(
  { mediaFrom, pickerFrom, trackedAs }: QuestionFormSettings,
  from: string,
) {
  const store = useStore<QuestionFormState>();
  const { media: image } = useSelector(veskQuestionSelector);
  const [chosen, setChosen] = useState<ChosenImage>();
  const isUploading = chosen !== undefined && chosen.id === undefined;

  // The question as it was when its form was left.
  const left = useRef<VeskQuestionState>(undefined);
  useEffect(() => {
    left.current = undefined;
    return () => void (left.current = veskQuestionSelector(store.getState()));
  }, [store]);

  async function upload(uri: string) {
    setChosen({ uri });
    const uploaded = await picker.uploadImage();
    setChosen(uploaded && { uri, id: uploaded.media.id });
    const isSameQuestion = !left.current || left.current === store.getState().veskQuestion;
    if (uploaded && isSameQuestion) changeQuestionImage(store, uploaded.media);
  }

  const picker = usePicturePicker({
    from: mediaFrom,
    stockPhotosFrom: pickerFrom,
    isOfDeviceOnly: isWeb,
    onPick: (picture, preview) =>
      void ('url' in picture ? picker.download(picture.url) : upload(preview)),
  });

  return {
    uri: chosen && (isUploading || chosen.id === image?.id) ? chosen.uri : image?.image_url,
    isUploading,
    choose: picker.open,
    remove() {
      const props = { question_type: trackedAs, from };
      store.dispatch(trackEvent({ event: 'delete_question_image', props }));
      changeQuestionImage(store, null);
    },
    dialogs: picker.dialogs,
  };
}
