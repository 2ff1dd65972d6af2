import type { NavigationProp } from '@react-navigation/native';
import type { Dispatch } from '@reduxjs/toolkit';
import type { RouteParams } from '@/core/routes/routeParams';
import { log } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { getHasEnhancementsEdit } from '@/data/intro_pipeline/suggestions/getHasEnhancementsEdit';
import type { RootState } from '@/root/store/rootReducer';

const { INACTIVE, PROCESSING } = EIntroMediaProcessingStatus;
const { VesksMagic, AIExpectationSecond, FinalScreen } = Routes.CreateVeskStack;

interface Options {
  store: { dispatch: Dispatch; getState: () => RootState };
  navigation: Pick<NavigationProp<RouteParams>, 'navigate' | 'reset'>;
  isPrefilled?: boolean;
  /** The screen that is left. */
  from: string;
}

/** Leads on to what the AI has made of the intro or still makes; else the vesk is done. */
export function openStepAfterSummary({ store, navigation, isPrefilled, from }: Options) {
  const { introMediaProcessingStatus, ...createVesk } = createVeskSelector(store.getState());
  const { all, subtitles, enhancements } = introMediaProcessingStatus;
  const hasEnhancementsEdit = getHasEnhancementsEdit(createVesk);
  const isAIProcessing =
    all === PROCESSING &&
    [subtitles, enhancements].some(stage => stage === INACTIVE || stage === PROCESSING);

  const next = hasEnhancementsEdit
    ? VesksMagic
    : isAIProcessing
      ? AIExpectationSecond
      : FinalScreen;
  const data = { isAIProcessing, introMediaProcessingStatus, hasEnhancementsEdit };
  store.dispatch(log({ event: `${from}.onSkip: opening ${next}`, data }));
  // No way leads back from the end into the steps.
  if (next === FinalScreen) navigation.reset({ index: 0, routes: [{ name: next }] });
  else navigation.navigate(next, { isPrefilled });
}
