import { useSelector } from 'react-redux';
import { avaitingEnhancementsSelector } from '@/core/activity/appActivitySelectors';
import type { RootState } from '@/root/store/rootReducer';

/** The creator has not yet looked at what the AI made of the vesk's intro. */
export const useIsAvaitingIntroEnhancements = (veskId: number | undefined) =>
  useSelector((state: RootState) => Boolean(veskId && avaitingEnhancementsSelector(state)[veskId]));
