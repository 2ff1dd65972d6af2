import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import {
  isVeskQuestionCreatedSelector,
  veskQuestionSelector,
} from '@/data/content/question/veskQuestionSelectors';
import { filterIfCardIsEmpty } from '@/data/content/summary/generateSummaryCard';
import { veskSummaryCardsSelector } from '@/data/content/summary/veskSummarySelectors';
import { clearState, filterEmptyCards } from '@/data/content/summary/veskSummarySlice';
import { ShadowedButton } from '@/ui/shadowed_button/ShadowedButton';
import type { QuestionScreenProps } from '../question_editor/EditQuestion';
import { StepStart } from '../StepStart';
import type { RootState } from '@/root/store/rootReducer';
import { openStepAfterSummary } from './openStepAfterSummary';
import { SummaryIcon } from './SummaryIcon';

const { INACTIVE, ERROR } = EIntroMediaProcessingStatus;

/** A vesk needs something in it: without an intro and a question the summary can't be skipped. */
const hasOtherContentSelector = (state: RootState) => {
  const { introMedia, taskId, introMediaProcessingStatus: intro } = createVeskSelector(state);
  const hasFailed = intro.s3 === ERROR || intro.original === ERROR;
  const hasIntro = Boolean(introMedia || taskId || intro.all !== INACTIVE) && !hasFailed;
  // Skipped, it may have been saved by another try.
  const hasQuestion = isVeskQuestionCreatedSelector(state) || !veskQuestionSelector(state).skipped;
  return hasIntro || hasQuestion;
};

const hasSuggestionSelector = (state: RootState) =>
  Boolean(state.createVesk.summarySuggestionCards);

/** The start of the summary step: write cards, or do without. */
export function SummaryNotes({ navigation, route }: QuestionScreenProps) {
  const { isPrefilled } = route.params ?? {};
  const { t } = useTranslation();
  const store = useStore<RootState>();
  const { dispatch } = store;
  const isFocused = useIsFocused();
  const hasOtherContent = useSelector(hasOtherContentSelector);
  const hasSuggestion = useSelector(hasSuggestionSelector);

  // Cards that the creator has begun to write wait in the editor.
  useEffect(() => {
    const isEmpty = !veskSummaryCardsSelector(store.getState()).some(filterIfCardIsEmpty);
    if (isFocused && isEmpty) store.dispatch(clearState());
  }, [store, isFocused]);

  const write = () => {
    dispatch(trackEvent({ event: 'add_summary' }));
    navigation.navigate(Routes.CreateVeskStack.CreateSummaryNotes);
  };
  const skip = () => {
    dispatch(trackEvent({ event: 'skip_summary_creation' }));
    dispatch(filterEmptyCards());
    openStepAfterSummary({ store, navigation, isPrefilled, from: 'SummaryNotes' });
  };

  return (
    <StepStart
      title={t('addSummaryNotes.title')}
      skip={
        hasOtherContent
          ? { label: t('addSummaryNotes.skip'), dataSet: skipSummaryNotes, onPress: skip }
          : undefined
      }
    >
      <ShadowedButton
        renderIcon={() => <SummaryIcon />}
        title={t('addSummaryNotes.summaryCards')}
        description={t('addSummaryNotes.description')}
        withAISuggestions={hasSuggestion}
        dataSet={summaryNotesContinueBtnDataSet}
        onPress={write}
      />
    </StepStart>
  );
}

const summaryNotesContinueBtnDataSet = { cy: 'SummaryNotes-continue-btn' };
const skipSummaryNotes = { cy: 'SummaryNotes-skip-btn' };
