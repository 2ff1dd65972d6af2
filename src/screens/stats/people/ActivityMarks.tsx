import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { TextIn } from '@/core/texts/textKey';
import { answerLettersByLanguage, isSupportedLanguage } from '@/core/texts/languages';
import { sectionOf, type AnswerChoice, ESectionType } from '@/data/content/records/veskRecords';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import {
  type AnalyticsUserRow,
  type EAnalyticsScreenTabs,
  EAnsweredValue,
} from '@/data/stats/statsRecords';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';
import {
  AnswerCorrectIcon,
  AnswerIncorrectIcon,
  AnswersIcon,
  CommentsIcon,
  ViewsIcon,
} from '@/screens/stats/StatsIcons';

interface Props {
  tab: EAnalyticsScreenTabs;
  activity: AnalyticsUserRow['activity'];
  /** In their order; none for open questions. */
  sortedChoices?: AnswerChoice[];
}

/** What a person did with the vesk, in columns that stay the same from row to row. */
export function ActivityMarks({ tab, activity, sortedChoices }: Props) {
  if (!activity) return null;
  const { answer, commented, choice_ids } = activity;
  const comment = commented ? <Mark name="commented" icon={<CommentsIcon isFilled />} /> : null;
  if (tab === 'comments') return comment;
  return (
    <View style={styles.marks}>
      {tab !== 'answers' && <IntroMark />}
      {tab === 'answers' && sortedChoices && (
        <ChoiceLetters choiceIds={choice_ids} sortedChoices={sortedChoices} />
      )}
      {tab !== 'views' && <AnswerMark answer={answer} />}
      {tab === 'overview' && (comment ?? <View style={styles.slot} />)}
    </View>
  );
}

function Mark({ name, icon }: { name: TextIn<'analytics.marks'>; icon: ReactElement }) {
  const { t } = useTranslation();
  return (
    <View
      accessible
      accessibilityLabel={t(`analytics.marks.${name}`)}
      role="img"
      style={styles.slot}
    >
      {icon}
    </View>
  );
}

/** Whoever did anything came through the intro, if there is one. */
function IntroMark() {
  const hasIntro = Boolean(sectionOf(useSelector(openVeskSelector), ESectionType.INTRO));
  return hasIntro ? (
    <Mark name="viewed" icon={<ViewsIcon isFilled />} />
  ) : (
    <View style={styles.slot} />
  );
}

function AnswerMark({ answer }: { answer: EAnsweredValue }) {
  if (answer === EAnsweredValue.ANSWERED) {
    return <Mark name="answered" icon={<AnswersIcon isFilled />} />;
  }
  if (answer === EAnsweredValue.ANSWERED_CORRECT) {
    return <Mark name="correct" icon={<AnswerCorrectIcon />} />;
  }
  if (answer === EAnsweredValue.ANSWERED_INCORRECT) {
    return <Mark name="incorrect" icon={<AnswerIncorrectIcon />} />;
  }
  return <View style={styles.slot} />;
}

function ChoiceLetters({
  choiceIds,
  sortedChoices,
}: {
  choiceIds: number[];
  sortedChoices: AnswerChoice[];
}) {
  const { language } = useTranslation().i18n;
  const alphabet = answerLettersByLanguage[isSupportedLanguage(language) ? language : 'en'];
  const letters = sortedChoices.flatMap(({ id }, place) =>
    choiceIds.includes(id) ? [alphabet[place]] : [],
  );
  return <Text style={styles.letters}>{letters.join(', ')}</Text>;
}

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', alignItems: 'center' },
  slot: { width: calcWidth(24), height: calcWidth(24), marginStart: calcWidth(12) },
  letters: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s15 },
});
