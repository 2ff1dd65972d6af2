import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { softShadow } from '@/ui/shadow/softShadow';
import { colors, radii } from '@/ui/theme/theme';

/** The white card on which the phone app shows its sign-in forms; all forms have its height. */
export function FormContainer({ children }: { children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <LinearGradient colors={colors.questionnaireGradient} style={styles.screen}>
      <KeyboardAwareView
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + calcHeight(14), paddingBottom: bottom + calcHeight(20) },
        ]}
      >
        <View style={styles.card}>{children}</View>
      </KeyboardAwareView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { alignItems: 'center', paddingHorizontal: calcWidth(16) },
  card: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    paddingHorizontal: calcWidth(18),
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...softShadow({ distance: 24, offset: [0, 4] }),
  },
});
