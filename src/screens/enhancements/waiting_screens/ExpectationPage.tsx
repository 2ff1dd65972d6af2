import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  /** What there is to tell, from top to bottom. */
  children: ReactNode;
  /** The way on, at the lower edge. */
  footer: ReactNode;
}

/** The frame of all waiting screens, which have no header. */
export function ExpectationPage({ children, footer }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + calcHeight(24), paddingBottom: bottom + calcHeight(24) },
      ]}
    >
      <View style={styles.middle}>{children}</View>
      <View style={styles.footer}>{footer}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: calcWidth(24) },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: calcWidth(420),
  },
  footer: { alignItems: 'center', gap: 12, marginTop: calcHeight(32) },
});
