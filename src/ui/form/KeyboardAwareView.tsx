import { KeyboardAvoidingView, ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { IS_ANDROID, IS_IOS } from '@/platform/os';

/**
 * The scrolling container of form screens: the focused field stays above the keyboard, a tap beside
 * the controls closes it.
 */
export function KeyboardAwareView({ contentContainerStyle, ...props }: ScrollViewProps) {
  return (
    // iOS makes room inside the scroll view, Android needs the view itself to shrink.
    <KeyboardAvoidingView style={styles.fill} behavior="padding" enabled={IS_ANDROID}>
      <ScrollView
        automaticallyAdjustKeyboardInsets={IS_IOS}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, contentContainerStyle]}
        {...props}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } });
