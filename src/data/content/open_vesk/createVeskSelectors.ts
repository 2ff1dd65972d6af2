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
export const editedSectionsSelector = (state: Root) => state.createVesk.editedSections;

export const selectVeskIntroMedia = (state: Root) => state.createVesk.introMedia;
export const taskIdSelector = (state: Root) => state.createVesk.taskId;
export const introMediaDurationSelector = (state: Root) => state.createVesk.introMediaDuration;
export const introMediaProcessingStatusSelector = (state: Root) =>
  state.createVesk.introMediaProcessingStatus;

export const introEnhancementsSelector = (state: Root) => state.createVesk.introEnhancements;
export const introEnhancementsChangesSelector = (state: Root) =>
  state.createVesk.introEnhancementsChanges;
export const introSubtitlesSelector = (state: Root) => state.createVesk.introSubtitles;
export const introSubtitlesLinesSelector = (state: Root) => state.createVesk.introSubtitlesLines;
export const fetchingIntroSubtitlesLinesSelector = (state: Root) =>
  state.createVesk.fetchingIntroSubtitlesLines;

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

export const coverKeywordSuggestionSelector = (state: Root) =>
  state.createVesk.coverKeywordSuggestion;
export const questionSuggestionSelector = (state: Root) => state.createVesk.questionSuggestion;
export const summarySuggestionCardsSelector = (state: Root) =>
  state.createVesk.summarySuggestionCards;
