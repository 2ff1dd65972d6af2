import type { Dispatch } from '@reduxjs/toolkit';
import { setVeskCoverFromUrl } from '@/content/create_vesk/createVeskActions';
import type { CreateVeskState } from '@/content/create_vesk/createVeskState';
import type { MediaRecord } from '@/content/records/veskRecords';
import { setQuestionMedia } from '@/content/vesk_question/veskQuestionSlice';
import type { VeskQuestionState } from '@/content/vesk_question/veskQuestionState';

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
