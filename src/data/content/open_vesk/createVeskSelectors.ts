import { fieldSelector } from '@/core/state/fieldSelector';
import { createSelector } from '@reduxjs/toolkit';
import { EUploadStatus, type VeskRecord } from '@/data/content/records/veskRecords';
import { changesSelector, type KeptSavesRoot } from '@/data/content/saving/keptSaves';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { type CreateVeskState, pickSettings, type VeskSettingsRecord } from './createVeskState';

interface Root {
  createVesk: CreateVeskState;
}

interface OpenVeskRoot extends Root, KeptSavesRoot {
  vesk: VeskState;
}

const field = fieldSelector((state: Root) => state.createVesk);

/** Fields of the open vesk that the server hasn't got yet. */
const changesOfOpenSelector = (state: OpenVeskRoot) =>
  changesSelector('vesk', state.vesk.selectedVesk?.id)(state)?.typed as
    Partial<VeskRecord> | undefined;

/** The whole state, for workflows; screens take single fields. */
export const createVeskSelector = (state: Root) => state.createVesk;

export const veskNameSelector = (state: OpenVeskRoot) =>
  changesOfOpenSelector(state)?.subject ??
  state.vesk.selectedVesk?.subject ??
  state.createVesk.veskName;
export const isNameSuggestionSelector = (state: OpenVeskRoot) =>
  state.createVesk.isNameSuggestion && veskNameSelector(state) === state.createVesk.veskName;
export const veskSettingsSelector = createSelector(
  [
    (state: Root) => state.createVesk.veskSettings,
    (state: OpenVeskRoot) => state.vesk.selectedVesk,
    changesOfOpenSelector,
  ],
  (first, saved, typed): VeskSettingsRecord => ({
    ...first,
    ...pickSettings({ ...saved, ...typed }),
  }),
);
export const linkedCoverUrlSelector = (state: OpenVeskRoot) =>
  changesOfOpenSelector(state)?.linked_cover_url ?? state.createVesk.linked_cover_url;
export const editedSectionsSelector = field('editedSections');

export const selectVeskIntroMedia = field('introMedia');
export const taskIdSelector = field('taskId');
export const introMediaDurationSelector = field('introMediaDuration');
export const introMediaProcessingStatusSelector = field('introMediaProcessingStatus');

export const introEnhancementsSelector = field('introEnhancements');
export const introEnhancementsChangesSelector = field('introEnhancementsChanges');
export const introSubtitlesSelector = field('introSubtitles');
export const introSubtitlesLinesSelector = field('introSubtitlesLines');
export const fetchingIntroSubtitlesLinesSelector = field('fetchingIntroSubtitlesLines');

export const activeSubtitlesSelector = (state: Root) =>
  state.createVesk.introSubtitles?.find(({ enabled }) => enabled) ?? null;
/** The track chosen on the enhancements screen and not saved yet. */
export const changedSubtitlesSelector = ({ createVesk }: Root) => {
  const chosen = createVesk.introEnhancementsChanges.subtitlesEnabledState;
  return (
    (chosen && createVesk.introSubtitles?.find(({ locale }) => locale === chosen.locale)) ?? null
  );
};
export const defaultSubtitlesSelector = (state: Root) =>
  state.createVesk.introSubtitles?.find(
    ({ upload_status }) => upload_status === EUploadStatus.done,
  ) ?? null;
export const changedOrActiveSubtitlesSelector = (state: Root) =>
  changedSubtitlesSelector(state) ?? activeSubtitlesSelector(state);

export const coverKeywordSuggestionSelector = field('coverKeywordSuggestion');
export const questionSuggestionSelector = field('questionSuggestion');
export const summarySuggestionCardsSelector = field('summarySuggestionCards');
