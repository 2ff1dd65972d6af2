import { useStore } from 'react-redux';
import { Routes } from '@/core/routes/Routes';
import { isVeskQuestionCreatedSelector } from '@/data/content/question/veskQuestionSelectors';
import type { RootState } from '@/root/store/rootReducer';
import { AIExpectation } from './AIExpectation';
import { getFirstExpectation } from './expectation';
import { allImproves } from './improves';
import { useContinueLog } from './useContinueLog';
import type { WaitingScreenProps } from './waitingScreenProps';

const { VeskEditQuestion, AddQuestion } = Routes.CreateVeskStack;

/** Between the intro and the question. */
export function AIExpectationFirst({ navigation, route }: WaitingScreenProps) {
  const { getState } = useStore<RootState>();
  const logContinue = useContinueLog('AIExpectationFirst', getFirstExpectation);
  const leadOn = () => {
    const isVeskQuestionCreated = isVeskQuestionCreatedSelector(getState());
    const nextRoute = isVeskQuestionCreated ? VeskEditQuestion : AddQuestion;
    logContinue({ isVeskQuestionCreated, nextRoute });
    navigation.replace(nextRoute, { isPrefilled: route.params?.isPrefilled });
  };
  return (
    <AIExpectation
      getExpectation={getFirstExpectation}
      improves={allImproves}
      onContinue={leadOn}
    />
  );
}
