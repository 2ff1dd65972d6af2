import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { type AnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { Button, EIcon } from '@/ui/buttons/Button';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';

/** Width of everything in an editor. */
const EDITOR_WIDTH = calcWidth(isWeb ? 420 : 346);

interface Props {
  /** For lists that scroll the column while something is dragged. */
  scrollRef?: AnimatedRef<Animated.ScrollView>;
  onContentSizeChange?: () => void;
  children: ReactNode;
  /** The way to one more of what is written here, as long as there may be more. */
  add: false | Pick<ComponentProps<typeof Button>, 'text' | 'dataSet' | 'disabled' | 'onPress'>;
  /** The way on. */
  next: ReactNode;
}

/** A scrolling column; its buttons stay in sight above the keyboard. */
export function EditorFrame({ scrollRef, onContentSizeChange, children, add, next }: Props) {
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
          <View style={[styles.column, styles.buttons]}>
            <View style={styles.shrinking}>
              {add && <Button icon={EIcon.ADD} border={colors.primaryBlue} isSingle {...add} />}
            </View>
            {next}
          </View>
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
  shrinking: { flexShrink: 1 },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
});
