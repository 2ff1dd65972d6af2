import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LandingPanel } from '@/screens/sign_in/landing/LandingPanel';
import { WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** The form in a column; in a wide window with the product's picture beside it. */
export function AuthPage({ children }: { children: ReactNode }) {
  const isWide = useWindowDimensions().width >= WEB_WIDE_WINDOW;
  return (
    <View style={styles.page}>
      {isWide && <LandingPanel />}
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View role="main" style={styles.card}>
          {children}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', backgroundColor: colors.white },
  scroll: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 24, paddingBottom: 32 },
  card: { flexGrow: 1, width: '100%', maxWidth: 358 },
});
