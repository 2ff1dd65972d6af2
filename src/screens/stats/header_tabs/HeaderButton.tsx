import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { useHint } from '@/ui/hints/hints';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  label: string;
  icon: LucideIcon;
  /** Of a switch: whether it is the chosen one. */
  isCurrent?: boolean;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
}

/** A sign of the strip above the lists. */
export function HeaderButton({ label, icon: Icon, isCurrent, disabled = false, ...props }: Props) {
  const hint = useHint(label);
  const color = disabled ? colors.gray17 : isCurrent ? colors.primaryBlue : colors.gray19;
  return (
    <Touchable
      accessibilityLabel={label}
      aria-pressed={isCurrent}
      disabled={disabled}
      style={[styles.button, isCurrent && styles.current]}
      {...hint}
      {...props}
    >
      <Icon color={color} size={calcWidth(20)} strokeWidth={2} />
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
  current: { backgroundColor: colors.lightBlue },
});
