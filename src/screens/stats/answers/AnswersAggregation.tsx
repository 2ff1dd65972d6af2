import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import type { QuestionRecord } from '@/data/content/records/veskRecords';
import { hasBreakdownFailedSelector } from '@/data/stats/attributes/attributesSelectors';
import { resetAnswersAttributes } from '@/data/stats/attributes/attributesSlice';
import {
  currentListSelector,
  usersListSelector,
  answersAggregatedErrorSelector,
  answersAggregatedLoadingSelector,
  answersAggregatedSelector,
  answersIdsFilterSelector,
} from '@/data/stats/lists/analyticsSelectors';
import {
  getAnswersAggregated,
  setAnswersData,
  setAnswersIdsFilter,
} from '@/data/stats/lists/analyticsSlice';
import { ECurrentList } from '@/data/stats/statsRecords';
import { Exits } from '@/ui/overlays/Exits';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { ListNotice } from '../ListNotice';
import { AnswerItem } from './AnswerItem';
import { sortChoices } from './sortChoices';

/** How many chose each answer. A press on one narrows the tab to those who did. */
export function AnswersAggregation({ question }: { question: QuestionRecord }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const choices = useMemo(() => sortChoices(question), [question]);
  const { percentage: percentages } = useSelector(answersAggregatedSelector);
  const isLoading = useSelector(answersAggregatedLoadingSelector);
  const error = useSelector(answersAggregatedErrorSelector);
  const { error: listError, data: people } = useSelector(usersListSelector('answers'));
  const isPeople = useSelector(currentListSelector) === ECurrentList.USERS;
  const hasBreakdownFailed = useSelector(hasBreakdownFailedSelector('answers'));
  const hasListFailed = isPeople ? listError !== null && !people?.length : hasBreakdownFailed;
  const pickedIds = useSelector(answersIdsFilterSelector);

  const isDue = Boolean(choices?.length) && isFocused && !isLoading && !percentages && !error;
  useEffect(() => {
    if (isDue) dispatch(getAnswersAggregated());
  }, [dispatch, isDue]);

  // The list below says it for both.
  if (error && hasListFailed) return null;
  if (error) {
    const refresh = () => {
      dispatch(log({ event: 'AnswersAggregation.handleRefresh' }));
      dispatch(getAnswersAggregated());
    };
    return <ListNotice isFailed onRetry={refresh} />;
  }

  const pick = (answerId: number) => {
    const data = { answerId, selectedAnswers: pickedIds };
    dispatch(log({ event: 'AnswersAggregation.handleAnswerPress', data }));
    dispatch(setAnswersIdsFilter(pickedIds.includes(answerId) ? [] : [answerId]));
    dispatch(resetAnswersAttributes());
    dispatch(setAnswersData({ results: null, next: null, reset: true }));
  };
  return (
    <View style={styles.block} testID="answers-aggregation">
      {isFocused && pickedIds.length > 0 && <Exits onLeave={() => pick(pickedIds[0])} />}
      <Text style={styles.question}>{question.text}</Text>
      {choices?.map(
        (answer, place) =>
          (!pickedIds.length || pickedIds.includes(answer.id)) && (
            <AnswerItem
              key={answer.id}
              answer={answer}
              isCorrect={question.correct_choice_id === answer.id || answer.is_correct === true}
              isLoading={isLoading && !percentages}
              isPicked={pickedIds.length > 0}
              onPress={pick}
              percent={percentages?.[answer.id] ?? 0}
              place={place}
            />
          ),
      )}
      {question.is_multi_choice && (
        <Text style={styles.note}>{t('analytics.answered.ofAllChoices')}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: calcHeight(8),
    paddingTop: calcHeight(8),
    paddingBottom: calcHeight(10),
    paddingHorizontal: calcWidth(16),
    backgroundColor: colors.white,
  },
  note: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  question: {
    marginBottom: calcHeight(4),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s17,
  },
});
