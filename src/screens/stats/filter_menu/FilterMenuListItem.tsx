import Check from 'lucide-react-native/icons/check';
import Lock from 'lucide-react-native/icons/lock';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii } from '@/ui/theme/theme';

interface Props {
  text: string;
  /** One of several, or each for itself. */
  type: 'radio' | 'checkbox';
  isSelected: boolean;
  /** Still takes presses: they explain. */
  isLocked?: boolean;
  isIndented?: boolean;
  onPress: () => void;
}

export function FilterMenuListItem({
  text,
  type,
  isSelected,
  isLocked = false,
  isIndented = false,
  onPress,
}: Props) {
  const color = isLocked ? colors.darkGray3 : colors.primaryBlue;
  return (
    <Touchable
      accessibilityRole={type}
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.item, isIndented && styles.indented]}
    >
      <Text style={[styles.text, isLocked && styles.gray]}>{text}</Text>
      {isLocked && <Lock color={color} size={calcWidth(14)} />}
      <View style={styles.mark}>
        {isSelected && <Check color={color} size={20} strokeWidth={2.5} />}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(8),
    minHeight: calcHeight(44),
    borderRadius: radii.small,
  },
  indented: { marginStart: calcWidth(15) },
  text: { fontSize: fontSizes.s16 },
  gray: { color: colors.lightGray22 },
  mark: { flex: 1, alignItems: 'flex-end', paddingEnd: 4 },
});
