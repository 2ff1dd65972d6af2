import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { circle, colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

interface Props {
  label: string;
  isChosen: boolean;
  onChoose: () => void;
}

export const KindOption = ({ label, isChosen, onChoose }: Props) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onChoose}
    style={styles.option}
  >
    <View style={[styles.ring, isChosen && styles.chosen]}>
      {isChosen && <View style={styles.dot} />}
    </View>
    <Text numberOfLines={2} style={styles.label}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  option: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    borderRadius: radii.small,
  },
  ring: { ...circle(22), borderWidth: 1.5, borderColor: colors.darkGray11 },
  chosen: { borderColor: colors.primaryBlue },
  dot: { width: 12, height: 12, borderRadius: radii.pill, backgroundColor: colors.primaryBlue },
  label: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
});
