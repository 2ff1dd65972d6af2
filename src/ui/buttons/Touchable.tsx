import type { ComponentRef, Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { inBrowser } from '@/platform/os';
import { pressOnSpace } from './pressOnSpace';

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  ref?: Ref<ComponentRef<typeof Pressable>>;
  style?: StyleProp<ViewStyle>;
}

/**
 * What every button of the app is made of: one feedback for hovering and pressing, the role for
 * screen readers, the keyboard, and the test id of its data set.
 */
export function Touchable({ style, testID, ...props }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      testID={testID ?? props.dataSet?.cy}
      style={({ pressed, ...state }) => [
        styles.eased,
        style,
        'hovered' in state && state.hovered === true && styles.hovered,
        pressed && styles.pressed,
      ]}
      {...pressOnSpace(props)}
      {...props}
    />
  );
}

const eased = inBrowser && { transitionProperty: 'opacity', transitionDuration: '120ms' };

const styles = StyleSheet.create({
  eased: { ...eased } as ViewStyle,
  hovered: { opacity: 0.88 },
  pressed: { opacity: 0.6 },
});
