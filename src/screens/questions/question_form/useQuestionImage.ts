import { useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { chosenPicture } from '@/data/content/question/questionPicture';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { uploadPicture } from '@/data/uploads/media_files/uploadPicture';
import { usePicturePicker } from '@/shared/media/usePicturePicker';
import { isWeb } from '@/platform/os';
import { changeQuestionImage, type QuestionFormState } from './questionImageActions';
import type { QuestionFormSettings } from './questionForms';

/** Lets the creator choose an image for the question, which is saved with it. */
export function useQuestionImage(
  { mediaFrom, pickerFrom, trackedAs }: QuestionFormSettings,
  from: string,
) {
  const store = useStore<QuestionFormState>();
  const { media: image } = useSelector(veskQuestionSelector);

  const picker = usePicturePicker({
    from: mediaFrom,
    stockPhotosFrom: pickerFrom,
    isOfDeviceOnly: isWeb,
    onPick(picture, address) {
      if ('url' in picture) {
        void picker.download(picture.url);
        return;
      }
      changeQuestionImage(store, chosenPicture(address));
      // Ahead of the save, which tells a failure.
      uploadPicture(address).catch(() => undefined);
    },
  });

  return {
    uri: image?.image_url,
    choose: picker.open,
    remove() {
      const props = { question_type: trackedAs, from };
      store.dispatch(trackEvent({ event: 'delete_question_image', props }));
      changeQuestionImage(store, null);
    },
    dialogs: picker.dialogs,
  };
}
