import { useSelector, useStore } from 'react-redux';
import type { Dispatch } from '@reduxjs/toolkit';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { chosenPicture } from '@/data/content/question/questionPicture';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { uploadPicture } from '@/data/uploads/media_files/uploadPicture';
import { usePicturePicker } from '@/shared/media/usePicturePicker';
import { isWeb } from '@/platform/os';
import { setVeskCoverFromUrl } from '@/data/content/open_vesk/createVeskActions';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { setQuestionMedia } from '@/data/content/question/veskQuestionSlice';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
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

export interface QuestionFormState {
  createVesk: CreateVeskState;
  veskQuestion: VeskQuestionState;
}

interface Store {
  dispatch: Dispatch;
  getState: () => QuestionFormState;
}

/** An intro or an uploaded cover shows on the vesk's card before any image of the question. */
const hasCoverOfItsOwn = ({ introMedia, cover_url }: CreateVeskState) =>
  Boolean(introMedia || cover_url);

/** If the question's old image was the cover of the vesk, the new one is from now on. */
export function changeQuestionImage({ dispatch, getState }: Store, image: MediaRecord | null) {
  const { createVesk, veskQuestion } = getState();
  const oldImage = veskQuestion.media?.image_url;
  dispatch(setQuestionMedia(image));
  if (hasCoverOfItsOwn(createVesk) || !oldImage || createVesk.linked_cover_url !== oldImage) return;
  dispatch(setVeskCoverFromUrl(image?.image_url ?? null));
}

/** A vesk without any cover takes the image of its question. */
export function coverWithQuestionImage({ dispatch, getState }: Store) {
  const { createVesk, veskQuestion } = getState();
  const image = veskQuestion.media?.image_url;
  if (!image || createVesk.linked_cover_url || hasCoverOfItsOwn(createVesk)) return;
  dispatch(setVeskCoverFromUrl(image));
}
