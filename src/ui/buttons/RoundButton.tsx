import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

interface Props extends TouchableProps {
  /** What a screen reader says: the drawing has no words. */
  label: string;
  style?: StyleProp<ViewStyle>;
}

/** The white circle with a shadow that all icon buttons share. */
export function RoundButton({ label, style, ...props }: Props) {
  return <Touchable accessibilityLabel={label} style={[styles.circle, style]} {...props} />;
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
