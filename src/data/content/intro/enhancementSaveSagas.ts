import isEqual from 'fast-deep-equal';
import { all, call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  saveIntroEnhancementsChanges,
  setIntroEnhancementsChanges,
  setIntroMediaEnabled,
  setIntroSubtitles,
  setVeskIntroEnhancementsEdited,
} from '@/data/content/open_vesk/createVeskActions';
import {
  activeSubtitlesSelector,
  createVeskSelector,
  defaultSubtitlesSelector,
  veskNameSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import type { IntroEnhancementsChanges } from '@/data/content/open_vesk/createVeskState';
import { EEnhanceType, EUploadStatus } from '@/data/content/records/veskRecords';
import { type KeptSave, thingOf } from '@/data/content/saving/keptSaves';
import { untilSaved } from '@/data/content/saving/untilSaved';
import { showFailure } from '@/data/content/saving/showFailure';
import { indexVesks } from '@/data/content/vesks/veskActions';
import * as veskApi from '@/data/content/vesks/veskApi';
import { isSelectedVeskSelector, selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';

/** What learners shall get of an intro. Plain data: it can be saved from anywhere. */
export interface ChosenEnhancements {
  veskId: number;
  name: string;
  changes: IntroEnhancementsChanges;
  version?: { id: number; isClear: boolean };
  track?: { id: number; enabled: boolean };
}

type Root = Parameters<typeof veskNameSelector>[0];

const workflow = 'saveIntroEnhancementsChanges';

/** Saves what was chosen on the enhancements screen. */
export function* saveIntroEnhancementsChangesSaga({
  payload,
}: ReturnType<typeof saveIntroEnhancementsChanges>) {
  const chosen = payload ?? (yield* select(chosenSelector));
  if (chosen) yield* untilSaved(workflow, keptChoices(chosen), sendChosen);
  else yield* call(showFailure, workflow, new Error('What was chosen of the intro is gone'));
}

export const keptChoices = (chosen: ChosenEnhancements): KeptSave => ({
  id: `${thingOf('vesk', chosen.veskId)}: enhancements`,
  parts: ['enhancements'],
  name: chosen.name,
  typed: { introEnhancementsChanges: chosen.changes },
  again: saveIntroEnhancementsChanges(chosen),
});

/** Nothing when the chosen version or the subtitles are gone. */
export function chosenSelector(state: Root): ChosenEnhancements | undefined {
  const { introEnhancementsChanges: changes, ...intro } = createVeskSelector(state);
  const { mediaId, subtitlesEnabledState: choice } = changes;
  const version = intro.introEnhancements?.find(({ id }) => id === mediaId);
  const active = activeSubtitlesSelector(state);
  const isTrackChanged = choice && (choice.enabled || active);
  const track = choice?.enabled
    ? intro.introSubtitles?.find(
        ({ locale, upload_status }) =>
          locale === choice.locale && upload_status === EUploadStatus.done,
      )
    : (active ?? defaultSubtitlesSelector(state));
  if ((mediaId !== undefined && !version) || (isTrackChanged && !track)) return undefined;
  return {
    veskId: selectedVeskIdSelector(state) ?? 0,
    name: veskNameSelector(state),
    changes,
    version: version && {
      id: version.id,
      isClear: version.enhance_type !== EEnhanceType.original,
    },
    track: isTrackChanged && track ? { id: track.id, enabled: choice.enabled } : undefined,
  };
}

function* sendChosen({ again }: KeptSave): SagaGenerator<void> {
  const chosen = (again as ReturnType<typeof saveIntroEnhancementsChanges>).payload!;
  const { veskId, version, track } = chosen;
  if (version) {
    yield* put(trackEvent({ event: 'save_enhancements', props: { enabled: version.isClear } }));
  }
  if (track) {
    yield* put(trackEvent({ event: 'save_subtitles', props: { enabled: track.enabled } }));
  }
  yield* all([
    version && call(veskApi.saveMediaChanges, version.id, { approved: true, enabled: true }),
    track && call(veskApi.setSubtitlesEnabled, track.id, track.enabled),
  ]);
  if (veskId) yield* put(indexVesks({ veskIds: [veskId] }));
  if (yield* select(isSelectedVeskSelector(veskId))) yield* call(showSaved, chosen);
}

/** The intro may have been replaced meanwhile: then its versions and subtitles are others. */
function* showSaved({ changes, version, track }: ChosenEnhancements) {
  const intro = yield* select(createVeskSelector);
  const { introSubtitles: tracks } = intro;
  if (version && intro.introEnhancements?.some(({ id }) => id === version.id)) {
    yield* put(setIntroMediaEnabled(version.id));
  }
  if (track && tracks?.some(({ id }) => id === track.id)) {
    const withChoice = tracks.map(each => ({
      ...each,
      enabled: track.enabled && each.id === track.id,
    }));
    yield* put(setIntroSubtitles(withChoice));
  }
  // What was chosen since waits for the next save.
  const isAllSaved = isEqual(intro.introEnhancementsChanges, changes);
  if (isAllSaved) yield* put(setIntroEnhancementsChanges({}));
  yield* put(setVeskIntroEnhancementsEdited(true));
}
