import type { ComponentRef, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { inBrowser } from '@/platform/os';
import { enterGroup, isInGroup, moveInGroup } from './groupKeys';
import { useTap } from './useTap';
import { withReach } from './withReach';

/**
 * In a browser the framework lets the space bar press buttons, but no switches, tabs or options; and
 * it leaves links to the browser, which knows only those with an address. It knows no arrow keys either.
 */
function pressByKey({ accessibilityRole, role, disabled, onPress }: PressableProps) {
  const kind = role ?? accessibilityRole;
  if (!inBrowser || kind === undefined || kind === 'button') return undefined;
  const key = kind === 'link' ? 'Enter' : kind === 'menuitem' ? undefined : ' ';
  return {
    onKeyDown(event: KeyboardEvent) {
      if (isInGroup(kind)) moveInGroup(event, kind);
      if (event.key !== key || disabled) return;
      event.preventDefault();
      (onPress as (() => void) | undefined)?.();
    },
    ...(isInGroup(kind) && { onFocus: (event: object) => enterGroup(event as FocusEvent, kind) }),
  };
}

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  ref?: Ref<ComponentRef<typeof Pressable>>;
  style?: StyleProp<ViewStyle>;
  /** It sends, opens or leaves something: the second half of a double tap does nothing. */
  isSingle?: boolean;
  /** Under the mouse. */
  hoveredStyle?: ViewStyle;
}

/**
 * What every button of the app is made of: one feedback for hovering and pressing, room for a
 * finger, the role for screen readers, the keyboard, and the test id of its data set.
 */
export function Touchable({
  style,
  testID,
  children,
  onPress,
  isSingle = false,
  hoveredStyle = styles.hovered,
  ...props
}: TouchableProps) {
  const tap = useTap(onPress, isSingle);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={8}
      testID={testID ?? props.dataSet?.cy}
      style={({ pressed, ...state }) => [
        styles.eased,
        style,
        'hovered' in state && state.hovered === true && hoveredStyle,
        pressed && styles.pressed,
      ]}
      {...pressByKey({ ...props, onPress })}
      {...props}
      onPress={tap}
    >
      {withReach(children)}
    </Pressable>
  );
}

const eased = inBrowser && { transitionProperty: 'opacity, filter', transitionDuration: '120ms' };

const styles = StyleSheet.create({
  eased: { ...eased } as ViewStyle,
  // Darker, not paler: what is under the mouse stays as easy to read. White ones stay lighter than
  // what can't be pressed.
  hovered: { filter: 'brightness(0.96)' },
  pressed: { opacity: 0.6 },
});
