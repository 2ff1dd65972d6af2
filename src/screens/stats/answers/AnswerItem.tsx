import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { AnswerChoice } from '@/data/content/records/veskRecords';
import { useAnswerLetter } from '@/core/texts/useAnswerLetter';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { circle, colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import { Skeleton } from '../Skeleton';

interface Props {
  answer: AnswerChoice;
  /** From 0; gives the letter. */
  place: number;
  /** Of all answers, also when it stands alone. */
  percent: number;
  isCorrect: boolean;
  isLoading: boolean;
  /** Stands alone; another press brings back the others. */
  isPicked: boolean;
  onPress: (id: number) => void;
}

export const AnswerItem = memo(function AnswerItem({
  answer,
  place,
  percent,
  isCorrect,
  isLoading,
  isPicked,
  onPress,
}: Props) {
  const { t } = useTranslation();
  const letter = useAnswerLetter(place);
  return (
    <Touchable
      aria-pressed={isPicked}
      onPress={() => onPress(answer.id)}
      style={[styles.bar, isPicked && styles.picked]}
      testID="answer-bar"
    >
      <Transition
        duration={300}
        from={0}
        state={1}
        states={[{ width: '0%' }, { width: `${percent}%` }]}
        style={[styles.fill, isCorrect && styles.correctFill]}
      />
      <Text style={styles.letter}>{letter}</Text>
      <Text style={styles.text}>{answer.text}</Text>
      {isCorrect && !isPicked && (
        <View
          accessible
          accessibilityLabel={t('analytics.marks.correct')}
          role="img"
          style={styles.badge}
        >
          <Check color={colors.white} size={calcWidth(12)} strokeWidth={3.5} />
        </View>
      )}
      {isLoading ? (
        <Skeleton height={17} width={calcWidth(35)} />
      ) : (
        <Text style={styles.percent}>{`${percent}%`}</Text>
      )}
      {isPicked && <X color={colors.primaryBlue} size={calcWidth(18)} strokeWidth={2.5} />}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(10),
    minHeight: calcHeight(50),
    paddingVertical: calcHeight(8),
    paddingHorizontal: calcWidth(14),
    borderWidth: 1,
    borderColor: colors.lightGray7,
    borderRadius: radii.card,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  picked: { borderColor: colors.primaryBlue },
  fill: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    backgroundColor: colors.lightGray7,
  },
  correctFill: { backgroundColor: colors.lightblue4 },
  letter: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s15 },
  text: { flex: 1, fontSize: fontSizes.s15 },
  badge: { ...circle(calcWidth(20)), backgroundColor: colors.buttonPink },
  percent: {
    minWidth: calcWidth(42),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s15,
    textAlign: 'center',
  },
});
