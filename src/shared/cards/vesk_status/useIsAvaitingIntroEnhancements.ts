import { useSelector } from 'react-redux';
import { avaitingEnhancementsSelector } from '@/core/activity/appActivitySelectors';
import type { AppActivityState } from '@/core/activity/appActivitySlice';

/** The creator has not yet looked at what the AI made of the vesk's intro. */
export const useIsAvaitingIntroEnhancements = (veskId: number | undefined) =>
  useSelector((state: { appActivity: AppActivityState }) =>
    Boolean(veskId && avaitingEnhancementsSelector(state)[veskId]),
  );
