import { useStore } from 'react-redux';
import { Routes } from '@/core/routes/Routes';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { getHasEnhancementsEdit } from '@/data/intro_pipeline/suggestions/getHasEnhancementsEdit';
import type { RootState } from '@/root/store/rootReducer';
import { AIExpectation } from './AIExpectation';
import { getSecondExpectation } from './expectation';
import { lateImproves } from './improves';
import { useContinueLog } from './useContinueLog';
import type { WaitingScreenProps } from './waitingScreenProps';

const { VesksMagic, FinalScreen } = Routes.CreateVeskStack;

/** After the summary: the question and summary are done, the AI may not be. */
export function AIExpectationSecond({ navigation, route }: WaitingScreenProps) {
  const { getState } = useStore<RootState>();
  const logContinue = useContinueLog('AIExpectationSecond', getSecondExpectation);
  const leadOn = () => {
    const { introEnhancements, introSubtitles } = createVeskSelector(getState());
    const hasEnhancementsEdit = getHasEnhancementsEdit({ introEnhancements, introSubtitles });
    logContinue({ hasEnhancementsEdit, introEnhancements, introSubtitles });
    if (hasEnhancementsEdit) {
      navigation.replace(VesksMagic, { isPrefilled: route.params?.isPrefilled });
    } else {
      navigation.reset({ index: 0, routes: [{ name: FinalScreen }] });
    }
  };
  return (
    <AIExpectation
      getExpectation={getSecondExpectation}
      initialProgress={70}
      improves={lateImproves}
      onContinue={leadOn}
    />
  );
}
