import type { StackScreenProps } from '@react-navigation/stack';
import { useStore } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { isVeskQuestionCreatedSelector } from '@/data/content/question/veskQuestionSelectors';
import { getHasEnhancementsEdit } from '@/data/intro_pipeline/suggestions/getHasEnhancementsEdit';
import type { RootState } from '@/root/store/rootReducer';
import { AIExpectation } from './AIExpectation';
import { getFirstExpectation, getSecondExpectation } from './expectation';
import { allImproves, lateImproves } from './improves';

type Props = StackScreenProps<RouteParams, 'AIExpectationFirst' | 'AIExpectationSecond'>;

const { VeskEditQuestion, AddQuestion, VesksMagic, FinalScreen } = Routes.CreateVeskStack;

/** Between the intro and the question. */
export function AIExpectationFirst({ navigation, route }: Props) {
  const { getState } = useStore<RootState>();
  return (
    <AIExpectation
      screen="AIExpectationFirst"
      getExpectation={getFirstExpectation}
      improves={allImproves}
      onContinue={logContinue => {
        const isVeskQuestionCreated = isVeskQuestionCreatedSelector(getState());
        const nextRoute = isVeskQuestionCreated ? VeskEditQuestion : AddQuestion;
        logContinue({ isVeskQuestionCreated, nextRoute });
        navigation.replace(nextRoute, { isPrefilled: route.params?.isPrefilled });
      }}
    />
  );
}

/** After the summary: the question and summary are done, the AI may not be. */
export function AIExpectationSecond({ navigation, route }: Props) {
  const { getState } = useStore<RootState>();
  return (
    <AIExpectation
      screen="AIExpectationSecond"
      getExpectation={getSecondExpectation}
      initialProgress={70}
      improves={lateImproves}
      onContinue={logContinue => {
        const { introEnhancements, introSubtitles } = createVeskSelector(getState());
        const hasEnhancementsEdit = getHasEnhancementsEdit({ introEnhancements, introSubtitles });
        logContinue({ hasEnhancementsEdit, introEnhancements, introSubtitles });
        if (hasEnhancementsEdit) {
          navigation.replace(VesksMagic, { isPrefilled: route.params?.isPrefilled });
        } else {
          navigation.reset({ index: 0, routes: [{ name: FinalScreen }] });
        }
      }}
    />
  );
}
