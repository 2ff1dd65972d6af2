import { call, put, select } from 'typed-redux-saga';
import { showFailure } from '@/data/content/saving/showFailure';
import { updateFeedVesk } from '@/data/content/vesks/veskActions';
import * as veskApi from '@/data/content/vesks/veskApi';
import { isSelectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import type { updateVeskData } from './createVeskActions';

/** Changes fields of the vesk itself, such as its name or cover. */
export function* updateVeskDataSaga({ payload }: ReturnType<typeof updateVeskData>) {
  const { veskId, body, callback, onError } = payload;
  try {
    const { data } = yield* call(veskApi.updateVeskData, veskId, body);
    // Sections are saved apart from this, and the stored ones may be newer.
    const { vesk_sections: _, no_sections: __, ...fields } = data;
    yield* put(updateFeedVesk({ veskId, vesk: fields }));
    const isShown = yield* select(isSelectedVeskSelector(veskId));
    (isShown ? callback : onError)?.();
  } catch (error) {
    yield* call(showFailure, 'updateVeskDataSaga', error);
    onError?.();
  }
}
