import { useState } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';
import { inBrowser } from '@/platform/os';

/** Of the halves of a double tap: longest pause, in ms, and distance, in points. */
const PAUSE = 300;
const DISTANCE = 24;

let last = { control: {} as object, timestamp: 0, pageX: 0, pageY: 0 };
let pressed: GestureResponderEvent['currentTarget'] | undefined;

/** On phones: the button that was pressed last. */
export const getPressed = () => pressed;

function isSecondHalf({ nativeEvent }: GestureResponderEvent) {
  // Browsers count the clicks that belong together.
  if (inBrowser) return (nativeEvent as unknown as UIEvent).detail > 1;
  const { timestamp, pageX, pageY } = nativeEvent;
  const way = Math.hypot(pageX - last.pageX, pageY - last.pageY);
  return timestamp - last.timestamp < PAUSE && way < DISTANCE;
}

function isStray(event: GestureResponderEvent, control: object, isSingle: boolean) {
  // A key, whose event browsers hand over as it is, or a call without any: no tap.
  if (!event?.nativeEvent) return false;
  pressed = event.currentTarget;
  const isStrayTap = isSecondHalf(event) && (isSingle || control !== last.control);
  const { timestamp, pageX, pageY } = event.nativeEvent;
  last = { control: isStrayTap ? last.control : control, timestamp, pageX, pageY };
  return isStrayTap;
}

type OnPress = PressableProps['onPress'];

/**
 * Guards against double taps. The first half often changes what lies under the finger, so the second
 * one is not meant for a control that the first didn't hit. What sends, opens or leaves something
 * takes no second half at all: `isSingle`.
 */
export function useTap(onPress: OnPress, isSingle = false): OnPress {
  const [control] = useState({});
  return onPress && (event => (isStray(event, control, isSingle) ? undefined : onPress(event)));
}
