import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  clearIntroResults,
  clearVeskCover,
  introDeleted,
  introKept,
  setVeskCover,
  setVeskCoverFromUrl,
  setVeskIntro,
  setVeskIntroEdited,
} from '@/data/content/open_vesk/createVeskActions';
import { linkedCoverUrlSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { introRunSelector, isIntroRun } from './introRun';
import { showFailure } from '@/data/content/saving/showFailure';
import {
  ESectionType,
  type MediaRecord,
  type VeskRecord,
} from '@/data/content/records/veskRecords';
import { type PickedMedia, storeMedia } from '@/data/uploads/media_files/storeMedia';
import { formatVeskFromServer } from '@/data/content/vesks/formatVeskFromServer';
import {
  indexVesks,
  updateFeedVesk,
  updateVeskSection,
  veskSectionDeleted,
} from '@/data/content/vesks/veskActions';
import * as veskApi from '@/data/content/vesks/veskApi';
import {
  isSelectedVeskSelector,
  selectedVeskSelector,
  storedVeskSelector,
} from '@/data/content/vesks/veskSelectors';
import { nameOfIntro } from './nameOfIntro';
import { replaceIntro } from './replaceIntro';

export interface PickedIntro {
  media: MediaRecord | PickedMedia;
  /** A cover taken from the media. */
  vesk?: Partial<VeskRecord> | null;
  /** The picture itself becomes the cover. */
  isCover?: boolean;
}

/** Saves a picture, a YouTube clip or slides. What the vesk had stands until they are there. */
export function* editVeskIntroMediaSaga(
  veskId: number,
  { media: picked, vesk, isCover }: PickedIntro,
): SagaGenerator<void> {
  const introRun = yield* select(introRunSelector);
  // Lists may have been loaded long before the editor.
  const open = yield* select(selectedVeskSelector);
  const seen = open?.id === veskId ? open : yield* select(storedVeskSelector(veskId));
  const introBefore = seen?.vesk_sections && nameOfIntro(seen);
  const coverBefore = yield* select(linkedCoverUrlSelector);
  const media = 'id' in picked ? picked : yield* call(storeMedia, picked);
  const section = yield* call(replaceIntro, veskId, { media }, introBefore);
  yield* put(indexVesks({ veskIds: [veskId] }));
  yield* put(trackEvent({ event: 'save_story_section', props: { vesk_id: veskId } }));
  yield* put(updateVeskSection({ veskId, section }));
  const isShown = yield* select(isSelectedVeskSelector(veskId));
  if (isShown) yield* put(setVeskIntroEdited(true));
  if (isShown && (yield* select(isIntroRun(introRun)))) {
    yield* put(setVeskIntro(media));
    // Subtitles and clear speech were those of the video before.
    yield* put(clearIntroResults());
  }
  // An intro that can't be saved leaves the cover as it was, and so does one chosen meanwhile.
  const isCoverWanted = (yield* select(linkedCoverUrlSelector)) === coverBefore;
  const cover = isCover ? { linked_cover_url: media.image_url } : vesk;
  if (cover && (isCoverWanted || !isShown)) yield* call(coverWithIntro, veskId, cover);
}

/** The intro is saved: a cover that fails is told, and takes nothing back. */
function* coverWithIntro(veskId: number, changes: Partial<VeskRecord>) {
  try {
    yield* call(patchCover, veskId, changes);
  } catch (error) {
    yield* call(showFailure, 'coverWithIntro', error);
  }
}

/** The vesk gets a cover, in all the places that show it, unless the creator chooses one meanwhile. */
export function* patchCover(veskId: number, changes: Partial<VeskRecord>) {
  const before = yield* select(linkedCoverUrlSelector);
  const { data } = yield* call(veskApi.updateVeskData, veskId, changes);
  const { cover, cover_url, linked_cover_url } = data;
  const covers = { cover, cover_url, linked_cover_url };
  yield* put(updateFeedVesk({ veskId, vesk: covers }));
  if (!(yield* select(isSelectedVeskSelector(veskId)))) return;
  if ((yield* select(linkedCoverUrlSelector)) !== before) return;
  yield* put(cover ? setVeskCover(cover, linked_cover_url) : setVeskCoverFromUrl(linked_cover_url));
}

/** The cover goes with the intro. */
export function* deleteVeskIntroSaga(veskId: number): SagaGenerator<void> {
  const introRun = yield* select(introRunSelector);
  try {
    yield* call(veskApi.deleteVeskIntro, veskId);
  } catch (error) {
    const vesk = yield* select(selectedVeskSelector);
    if (vesk?.id === veskId && (yield* select(isIntroRun(introRun)))) {
      yield* put(introKept(formatVeskFromServer(vesk).createVeskState));
    }
    throw error;
  }
  yield* call(veskApi.resetVeskCover, veskId);
  yield* put(indexVesks({ veskIds: [veskId] }));
  yield* put(trackEvent({ event: 'delete_story_section', props: { vesk_id: veskId } }));
  yield* put(veskSectionDeleted({ veskId, type: ESectionType.INTRO }));
  const isShown = yield* select(isSelectedVeskSelector(veskId));
  const extend = { enhancements: [], subtitles: [] };
  const vesk = { cover: null, cover_url: null, linked_cover_url: null, extend };
  yield* put(updateFeedVesk({ veskId, vesk }));
  // The creator may have chosen the next intro already.
  const isGone = yield* select(isIntroRun(introRun));
  if (isShown) yield* put(isGone ? introDeleted() : clearVeskCover());
}
