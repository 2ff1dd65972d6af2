import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import {
  introEnhancementsChangesSelector,
  introEnhancementsSelector,
  selectVeskIntroMedia,
} from '@/data/content/open_vesk/createVeskSelectors';
import { findCurrentIntro, findInitialUri } from './currentIntro';

export function useCurrentIntro() {
  const introMedia = useSelector(selectVeskIntroMedia);
  const introEnhancements = useSelector(introEnhancementsSelector);
  const introEnhancementsChanges = useSelector(introEnhancementsChangesSelector);
  return useMemo(() => {
    const state = { introMedia, introEnhancements, introEnhancementsChanges };
    const currentIntro = findCurrentIntro(state);
    return { currentIntro, initialUri: findInitialUri(state, currentIntro) };
  }, [introMedia, introEnhancements, introEnhancementsChanges]);
}
