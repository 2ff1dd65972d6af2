import isEqual from 'fast-deep-equal';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import type { RootState } from '@/root/store/rootReducer';

const wordsOf = ({ type, text, answers }: VeskQuestionState) => [
  type,
  text,
  answers.map(answer => [answer.text, answer.is_correct]),
];

/** Another question would take over the answers that people have given to the saved one. */
const takesAnswersOverSelector = ({ vesk: { selectedVesk }, veskQuestion }: RootState) => {
  if (!selectedVesk?.answers) return false;
  const saved = formatQuestionFromServer(sectionOf(selectedVesk, ESectionType.QUESTION));
  return saved.isCreated && !isEqual(wordsOf(saved), wordsOf(veskQuestion));
};

/** Says so before the question is saved. */
export function AnsweredNote() {
  const { t } = useTranslation();
  if (!useSelector(takesAnswersOverSelector)) return null;
  return (
    <Text role="status" style={styles.note}>
      {t('addQuestion.answered')}
    </Text>
  );
}

const styles = StyleSheet.create({
  note: {
    marginTop: calcHeight(16),
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.4 * fontSizes.s13,
    textAlign: 'center',
  },
});
