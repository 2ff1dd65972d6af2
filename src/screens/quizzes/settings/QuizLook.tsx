import { StyleSheet, View } from 'react-native';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';

interface Props {
  backgroundColor: string;
  questionColor: string;
  image?: string;
}

/** A learner's phone with a question on it. */
export const QuizLook = ({ backgroundColor, questionColor, image }: Props) => (
  <View
    aria-hidden
    style={[styles.phone, !!backgroundColor && { backgroundColor }]}
    testID="quiz-look"
  >
    {!!image && (
      <View style={StyleSheet.absoluteFill}>
        <Picture uri={image} />
      </View>
    )}
    <View style={[styles.card, !!questionColor && { backgroundColor: questionColor }]}>
      <View style={[styles.line, styles.question]} />
      <View style={styles.line} />
      <View style={styles.line} />
      <View style={styles.line} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  phone: {
    alignSelf: 'center',
    justifyContent: 'center',
    width: calcWidth(96),
    height: calcWidth(168),
    padding: calcWidth(12),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: 16,
    backgroundColor: colors.lightGray1,
    overflow: 'hidden',
  },
  card: {
    gap: calcWidth(7),
    padding: calcWidth(10),
    borderRadius: 8,
    backgroundColor: colors.lightGray37,
  },
  line: {
    height: calcWidth(9),
    borderRadius: 4,
    backgroundColor: colors.transparentBlack,
    opacity: 0.4,
  },
  question: { width: '70%', height: calcWidth(5), marginBottom: calcWidth(5), opacity: 1 },
});
