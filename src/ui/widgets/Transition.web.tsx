import { useState } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import type { Eased, TransitionProps, TransitionTextProps } from './transitionProps';

/** A view that moves from one of its states to another; the browser does the moving. */
export function Transition({ states, state, from, duration, style, ...props }: TransitionProps) {
  const [appear] = useState(() => getAppearance({ states, state, from, duration }));
  const eased = { ...easing(duration), ...states[state] } as ViewStyle;
  return <View ref={appear} style={[style, eased]} {...props} />;
}

export function TransitionText({
  states,
  state,
  from,
  duration,
  style,
  ...props
}: TransitionTextProps) {
  const [appear] = useState(() => getAppearance({ states, state, from, duration }));
  const eased = { ...easing(duration), ...states[state] } as TextStyle;
  return <Text ref={appear} style={[style, eased]} {...props} />;
}

const DURATION = 250;
const CURVE = 'ease-in-out';

const easing = (duration = DURATION) => ({
  transitionProperty: 'all',
  transitionDuration: `${duration}ms`,
  transitionTimingFunction: CURVE,
});

/** Takes the element once it is there; transitions alone don't move what has just appeared. */
const getAppearance = ({ states, state, from, duration = DURATION }: Eased) =>
  from === undefined
    ? undefined
    : (element: unknown) => {
        const keyframes = [getKeyframe(states[from]), getKeyframe(states[state])];
        (element as HTMLElement | null)?.animate(keyframes, { duration, easing: CURVE });
      };

const getKeyframe = (style: Eased['states'][number]): Keyframe =>
  Object.fromEntries(
    Object.entries(style).map(([name, value]) => [
      name,
      typeof value === 'number' && name !== 'opacity' ? `${value}px` : value,
    ]),
  );
