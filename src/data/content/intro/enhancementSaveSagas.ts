import { all, call, put, select } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  applyIntroSubtitlesChanges,
  type saveIntroEnhancementsChanges,
  setIntroEnhancementsChanges,
  setIntroMediaEnabled,
  setVeskIntroEnhancementsEdited,
} from '@/data/content/open_vesk/createVeskActions';
import {
  activeSubtitlesSelector,
  defaultSubtitlesSelector,
  introEnhancementsChangesSelector,
  introEnhancementsSelector,
  introSubtitlesSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import type { IntroEnhancementsChanges } from '@/data/content/open_vesk/createVeskState';
import { introRunSelector, isIntroRun } from '@/data/content/saving/introRun';
import { showFailure } from '@/data/content/saving/showFailure';
import { EEnhanceType, EUploadStatus } from '@/data/content/records/veskRecords';
import { indexVesks } from '@/data/content/vesks/veskActions';
import * as veskApi from '@/data/content/vesks/veskApi';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';

/** Saves what was chosen on the enhancements screen; after a failure the choices still wait. */
export function* saveIntroEnhancementsChangesSaga({
  payload: { callback, onError } = {},
}: ReturnType<typeof saveIntroEnhancementsChanges>) {
  const introRun = yield* select(introRunSelector);
  try {
    const changes = yield* select(introEnhancementsChangesSelector);
    yield* all([
      call(saveMediaChange, changes, introRun),
      call(saveSubtitlesChange, changes, introRun),
    ]);
    if (!(yield* select(isIntroRun(introRun)))) {
      onError?.();
      return;
    }
    // What was chosen since waits for the next save.
    const isAllSaved = (yield* select(introEnhancementsChangesSelector)) === changes;
    if (isAllSaved) yield* put(setIntroEnhancementsChanges({}));
    yield* put(setVeskIntroEnhancementsEdited(true));
    callback?.();
  } catch (error) {
    onError?.();
    yield* call(showFailure, 'saveIntroEnhancementsChanges', error);
  }
}

function* saveMediaChange({ mediaId }: IntroEnhancementsChanges, introRun: string) {
  if (mediaId === undefined) return;
  const versions = yield* select(introEnhancementsSelector);
  const version = versions?.find(({ id }) => id === mediaId);
  if (!version) throw new Error('The chosen version of the intro is gone');
  const enabled = version.enhance_type !== EEnhanceType.original;
  yield* put(trackEvent({ event: 'save_enhancements', props: { enabled } }));
  yield* call(veskApi.saveMediaChanges, mediaId, { approved: true, enabled: true });
  if (yield* select(isIntroRun(introRun))) yield* put(setIntroMediaEnabled(mediaId));
}

function* saveSubtitlesChange(
  { subtitlesEnabledState: choice }: IntroEnhancementsChanges,
  introRun: string,
) {
  const veskId = yield* select(selectedVeskIdSelector);
  if (choice) {
    const active = yield* select(activeSubtitlesSelector);
    if (!choice.enabled && !active) return;
    yield* put(trackEvent({ event: 'save_subtitles', props: { enabled: choice.enabled } }));
    const tracks = yield* select(introSubtitlesSelector);
    const track = choice.enabled
      ? tracks?.find(
          ({ locale, upload_status }) =>
            locale === choice.locale && upload_status === EUploadStatus.done,
        )
      : (active ?? (yield* select(defaultSubtitlesSelector)));
    if (!track) throw new Error('There are no subtitles in the chosen language');
    yield* call(veskApi.setSubtitlesEnabled, track.id, choice.enabled);
    if (yield* select(isIntroRun(introRun))) yield* put(applyIntroSubtitlesChanges());
  }
  if (veskId) yield* put(indexVesks({ veskIds: [veskId] }));
}
