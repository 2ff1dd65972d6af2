import Check from 'lucide-react-native/icons/check';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  /** Of the answer. */
  letter: string;
  isCorrect: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** Says that an answer is the right one; only one of a question can be. */
export function CorrectMark({ letter, isCorrect, disabled, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={t('addQuestion.answerIsCorrect', { letter })}
      aria-checked={isCorrect}
      disabled={disabled}
      dataSet={answerCheckbox}
      onPress={onPress}
      style={styles.mark}
    >
      <View style={[styles.circle, isCorrect && styles.chosen]}>
        {isCorrect && <Check size={14} strokeWidth={3.5} color={colors.white} />}
      </View>
      {isCorrect && (
        <Text numberOfLines={1} style={styles.word}>
          {t('addQuestion.correct')}
        </Text>
      )}
    </Touchable>
  );
}

const answerCheckbox = { cy: 'answer-checkbox' };

const styles = StyleSheet.create({
  mark: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    gap: 3,
    borderRadius: radii.small,
  },
  circle: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    borderWidth: 1.5,
    borderColor: tones.secondaryText,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  word: { color: colors.text, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s12 },
});
