import { View, type ViewStyle } from 'react-native';
import type { GlidingProps } from './glidingProps';

/** A view that moves to its place from wherever it is on its way; the browser does the moving. */
export function Gliding({
  x = 0,
  y = 0,
  turn = 0,
  isGone = false,
  duration,
  style,
  ...props
}: GlidingProps) {
  const moving = {
    transform: [{ translateX: x }, { translateY: y }, { rotate: `${turn}deg` }],
    // Hidden at the end of the way out, but there from the start of the way in: it takes the focus.
    visibility: isGone ? 'hidden' : undefined,
    transitionProperty: isGone ? 'transform, visibility' : 'transform',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: 'linear',
  } as ViewStyle;
  return <View pointerEvents={isGone ? 'none' : 'auto'} style={[style, moving]} {...props} />;
}
