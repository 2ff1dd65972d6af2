import { StyleSheet, View } from 'react-native';
import { summaryCardColors } from '@/data/content/summary/summaryCardColors';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  /** Of the card. The dot shows the strong tone that goes with it, if there is one. */
  cardColor: string;
  isChosen: boolean;
}

export function ColorDot({ cardColor, isChosen }: Props) {
  const label = summaryCardColors.find(each => each.cardColor === cardColor)?.labelColor;
  return (
    <View style={[styles.ring, isChosen && styles.chosen]}>
      <View style={[styles.dot, { backgroundColor: label, borderColor: label ?? colors.text }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    padding: 2,
    borderWidth: 1.5,
    borderRadius: radii.pill,
    borderColor: 'transparent',
  },
  chosen: { borderColor: colors.text },
  dot: { width: 20, height: 20, borderWidth: 1, borderRadius: radii.pill },
});
