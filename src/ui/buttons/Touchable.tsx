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
import { withReach } from './withReach';

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  ref?: Ref<ComponentRef<typeof Pressable>>;
  style?: StyleProp<ViewStyle>;
}

/**
 * What every button of the app is made of: one feedback for hovering and pressing, room for a
 * finger, the role for screen readers, the keyboard, and the test id of its data set.
 */
export function Touchable({ style, testID, children, ...props }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={8}
      testID={testID ?? props.dataSet?.cy}
      style={({ pressed, ...state }) => [
        styles.eased,
        style,
        'hovered' in state && state.hovered === true && styles.hovered,
        pressed && styles.pressed,
      ]}
      {...pressOnSpace(props)}
      {...props}
    >
      {withReach(children)}
    </Pressable>
  );
}

const eased = inBrowser && { transitionProperty: 'opacity, filter', transitionDuration: '120ms' };

const styles = StyleSheet.create({
  eased: { ...eased } as ViewStyle,
  // Darker, not paler: what is under the mouse stays as easy to read.
  hovered: { filter: 'brightness(0.92)' },
  pressed: { opacity: 0.6 },
});
