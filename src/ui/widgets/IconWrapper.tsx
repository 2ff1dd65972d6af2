import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/theme';

/** A blue circle around an icon. */
export function IconWrapper({ children }: { children: ReactNode }) {
  return <View style={styles.circle}>{children}</View>;
}

const styles = StyleSheet.create({
  circle: { padding: 7, borderRadius: 100, backgroundColor: colors.primaryBlue },
});
