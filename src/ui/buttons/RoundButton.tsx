import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useHint } from '@/ui/hints/hints';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

interface Props extends TouchableProps {
  /** What screen readers say, and a hint to the mouse: the drawing has no words. */
  label: string;
  style?: StyleProp<ViewStyle>;
}

/** The white circle with a shadow that all icon buttons share. */
export function RoundButton({ label, style, ...props }: Props) {
  const hint = useHint(label);
  return (
    <Touchable accessibilityLabel={label} style={[styles.circle, style]} {...hint} {...props} />
  );
}

const styles = StyleSheet.create({
  circle: {
    width: calcWidth(40),
    height: calcWidth(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
});
