import { createSelector } from '@reduxjs/toolkit';
import {
  createVeskSelector,
  introMediaProcessingStatusSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { ESectionType, veskParts } from '@/data/content/records/veskRecords';
import { getVeskUploadingMediaStatus } from '@/data/content/vesks/uploadingMediaStatus';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { isSectionEmpty } from './isSectionEmpty';

const { ERROR } = EIntroMediaProcessingStatus;

/** The server could make nothing of the open vesk's video: learners can't watch it. */
export const isStoryBrokenSelector = createSelector(
  [selectedVeskSelector, createVeskSelector, introMediaProcessingStatusSelector],
  (vesk, { introEnhancements, introSubtitles }, { original }) =>
    original === ERROR ||
    getVeskUploadingMediaStatus({
      ...vesk,
      extend: { enhancements: introEnhancements ?? [], subtitles: introSubtitles ?? [] },
    }) === ERROR,
);

/** The parts of the open vesk that learners get something of. */
export const shownPartsSelector = createSelector(
  [selectedVeskSelector, isStoryBrokenSelector],
  (vesk, isStoryBroken) =>
    veskParts.filter(
      type => !isSectionEmpty(vesk, type) && !(isStoryBroken && type === ESectionType.INTRO),
    ),
);
