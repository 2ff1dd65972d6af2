import { useIsFocused } from '@react-navigation/native';
import { useEffect, useId } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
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
import type { RootState } from '@/root/store/rootReducer';
import type { QuestionScreenProps } from '../question_editor/EditQuestion';
import { StepStart } from '../StepStart';
import { openStepAfterSummary } from './openStepAfterSummary';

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

// Each card ends where the one before it lies over it.
const cards = [
  {
    from: '#FE00C1',
    to: '#FF3C27',
    path: 'M9 24H6a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4h19a4 4 0 0 1 4 4v3',
  },
  {
    from: '#664FF9',
    to: '#1253FA',
    path: 'M18 35h-3a4 4 0 0 1-4-4V16a4 4 0 0 1 4-4h19a4 4 0 0 1 4 4v3',
  },
  {
    from: '#17C868',
    to: '#62BD00',
    path: 'M24 22h19a4 4 0 0 1 4 4v11l-9 9H24a4 4 0 0 1-4-4V26a4 4 0 0 1 4-4zM47 37h-5a4 4 0 0 0-4 4v5M26 29.5h14M26 35.5h7',
  },
];

const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Three note cards, one over the other. */
function SummaryIcon() {
  const id = useId();
  return (
    <Svg width={49} height={48} viewBox="0 0 49 48" fill="none" strokeWidth={2.6} {...round}>
      <Defs>
        {cards.map(({ from, to }, index) => (
          <LinearGradient
            key={from}
            id={`${id}${index}`}
            gradientUnits="userSpaceOnUse"
            x1={47}
            y1={2}
            x2={2}
            y2={46}
          >
            <Stop stopColor={from} />
            <Stop offset={1} stopColor={to} />
          </LinearGradient>
        ))}
      </Defs>
      {cards.map(({ path }, index) => (
        <Path key={path} d={path} stroke={`url(#${id}${index})`} />
      ))}
    </Svg>
  );
}
