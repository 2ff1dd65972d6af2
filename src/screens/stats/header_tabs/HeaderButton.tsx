import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { useHint } from '@/ui/hints/hints';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

interface Props {
  label: string;
  icon: LucideIcon;
  /** Of a switch: whether it is the chosen one. */
  isCurrent?: boolean;
  disabled?: boolean;
  /** The sign alone isn't found. */
  withLabel?: boolean;
  onPress: () => void;
  testID: string;
}

/** A sign of the strip above the lists. */
export function HeaderButton({
  label,
  icon: Icon,
  isCurrent,
  disabled = false,
  withLabel,
  ...props
}: Props) {
  const hint = useHint(withLabel ? '' : label);
  const color = disabled ? colors.gray17 : isCurrent ? colors.primaryBlue : colors.gray19;
  return (
    <Touchable
      accessibilityLabel={label}
      aria-pressed={isCurrent}
      disabled={disabled}
      style={[styles.button, isCurrent && styles.current, withLabel && styles.labelled]}
      {...hint}
      {...props}
    >
      <Icon color={color} size={calcWidth(20)} strokeWidth={2} />
      {withLabel && <Text style={styles.label}>{label}</Text>}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: calcWidth(40),
    height: calcWidth(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.small,
  },
  labelled: { flexDirection: 'row', gap: 6, width: 'auto', paddingHorizontal: calcWidth(8) },
  label: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
  },
  current: { backgroundColor: colors.lightBlue },
});
