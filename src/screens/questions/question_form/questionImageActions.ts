import type { Dispatch } from '@reduxjs/toolkit';
import { setVeskCoverFromUrl } from '@/data/content/open_vesk/createVeskActions';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { setQuestionMedia } from '@/data/content/question/veskQuestionSlice';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';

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
