import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';

/** The centred column of a screen that asks for one thing. */
export const MainContentWrapper = ({ children }: { children?: ReactNode }) => (
  <View style={styles.column}>{children}</View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: calcWidth(30) },
});
