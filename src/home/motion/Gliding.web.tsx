import { View, type ViewStyle } from 'react-native';
import type { GlidingProps } from './glidingProps';

/** A view that moves to its place from wherever it is on its way; the browser does the moving. */
export function Gliding({ x = 0, y = 0, turn = 0, duration, style, ...props }: GlidingProps) {
  const moving = {
    transform: [{ translateX: x }, { translateY: y }, { rotate: `${turn}deg` }],
    transitionProperty: 'transform',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: 'linear',
  } as ViewStyle;
  return <View style={[style, moving]} {...props} />;
}
