import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  withGradient?: boolean;
  /** Of the box with a gradient only. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The coloured box of tooltips and of the note about a copy. */
export function TooltipContentContainer({ withGradient, style, children }: Props) {
  if (!withGradient) return <View style={styles.plain}>{children}</View>;
  return (
    <LinearGradient
      colors={[colors.primaryBlue, colors.backgroundPurple]}
      style={[styles.gradient, style]}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  plain: { alignItems: 'center', borderRadius: radii.small, backgroundColor: colors.primaryBlue },
  gradient: { alignItems: 'center', justifyContent: 'center', borderRadius: radii.small },
});
