import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import type { VeskQuestionState } from '@/data/content/vesk_question/veskQuestionState';
import { filterIfCardIsEmpty } from '@/data/content/vesk_summary/generateSummaryCard';
import { veskSummaryCardsSelector } from '@/data/content/vesk_summary/veskSummarySelectors';
import {
  clearState,
  filterEmptyCards,
  type VeskSummaryState,
} from '@/data/content/vesk_summary/veskSummarySlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { ShadowedButton } from '@/ui/shadowed_button/ShadowedButton';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import type { QuestionScreenProps } from '../question_editor/EditQuestion';
import { openStepAfterSummary } from './openStepAfterSummary';
import { SummaryIcon } from './SummaryIcon';

interface Root {
  createVesk: CreateVeskState;
  veskQuestion: VeskQuestionState;
  veskSummary: VeskSummaryState;
}

/** A vesk needs something in it: without an intro and a question the summary can't be skipped. */
const hasOtherContentSelector = (state: Root) => {
  const { introMedia, taskId, introMediaProcessingStatus } = createVeskSelector(state);
  return Boolean(
    introMedia ||
    taskId ||
    introMediaProcessingStatus.all !== EIntroMediaProcessingStatus.INACTIVE ||
    !veskQuestionSelector(state).skipped,
  );
};

const hasSuggestionSelector = (state: Root) => Boolean(state.createVesk.summarySuggestionCards);

/** The start of the summary step: write cards, or do without. */
export function SummaryNotes({ navigation, route }: QuestionScreenProps) {
  const { isPrefilled } = route.params ?? {};
  const { t } = useTranslation();
  const store = useStore<Root>();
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
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('addSummaryNotes.title')}
      </Text>
      <ShadowedButton
        renderIcon={() => <SummaryIcon />}
        title={t('addSummaryNotes.summaryCards')}
        description={t('addSummaryNotes.description')}
        withAISuggestions={hasSuggestion}
        dataSet={summaryNotesContinueBtnDataSet}
        onPress={write}
      />
      {hasOtherContent && (
        <Touchable dataSet={skipSummaryNotes} onPress={skip} style={styles.skip}>
          <Text style={styles.skipText}>{t('addSummaryNotes.skip')}</Text>
        </Touchable>
      )}
    </ScrollView>
  );
}

const summaryNotesContinueBtnDataSet = { cy: 'SummaryNotes-continue-btn' };
const skipSummaryNotes = { cy: 'SummaryNotes-skip-btn' };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: calcWidth(16),
  },
  title: {
    marginBottom: calcHeight(32),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s26,
    lineHeight: 1.25 * fontSizes.s26,
    textAlign: 'center',
  },
  skip: { marginTop: calcHeight(44 - 16) - 12, padding: 12 },
  skipText: { color: tones.secondaryText, fontSize: fontSizes.s15 },
});
