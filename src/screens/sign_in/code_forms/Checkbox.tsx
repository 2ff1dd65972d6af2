import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props extends Omit<TouchableProps, 'children'> {
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  label: string;
}

/** A box to tick; its line of text ticks it too. */
export function Checkbox({ isChecked, onChange, label, style, ...props }: Props) {
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isChecked}
      onPress={() => onChange(!isChecked)}
      style={[styles.line, style]}
      {...props}
    >
      <View style={[styles.box, isChecked && styles.checked]}>
        {isChecked && <Check size={14} strokeWidth={3} color={colors.white} />}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 10, paddingVertical: 4, borderRadius: radii.small },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.lightGray2,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  checked: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  label: { flex: 1, color: tones.secondaryText, lineHeight: fontSizes.s14 * 1.45 },
});
