import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { type AnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';

/** Width of everything in an editor. */
const EDITOR_WIDTH = calcWidth(isWeb ? 420 : 346);

interface Props {
  /** For lists that scroll the column while something is dragged. */
  scrollRef?: AnimatedRef<Animated.ScrollView>;
  onContentSizeChange?: () => void;
  children: ReactNode;
  /** Stays in sight above the keyboard. */
  buttons: ReactNode;
}

/** A scrolling column with its buttons below. */
export function EditorFrame({ scrollRef, onContentSizeChange, children, buttons }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { keyboardHeight } = useKeyboardHeight();
  return (
    <GestureHandlerRootView style={styles.screen}>
      <View style={[styles.screen, { paddingBottom: Math.max(keyboardHeight, bottom) }]}>
        <Animated.ScrollView
          ref={scrollRef}
          onContentSizeChange={onContentSizeChange}
          keyboardShouldPersistTaps="handled"
          bounces={false}
          overScrollMode="never"
          contentContainerStyle={styles.content}
        >
          <View style={styles.column}>{children}</View>
        </Animated.ScrollView>
        <View style={styles.bar}>
          <View style={[styles.column, styles.buttons]}>{buttons}</View>
        </View>
      </View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: calcHeight(16),
    paddingBottom: calcHeight(32),
    paddingHorizontal: calcWidth(16),
  },
  column: { width: EDITOR_WIDTH, maxWidth: '100%' },
  bar: {
    alignItems: 'center',
    paddingVertical: calcHeight(12),
    paddingHorizontal: calcWidth(16),
    borderTopWidth: 1,
    borderColor: tones.line,
    backgroundColor: colors.white,
  },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
});
