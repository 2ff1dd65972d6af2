import type { PressableProps } from 'react-native';

/** Phones widen what can be tapped by `hitSlop`. */
export const withReach = (children: PressableProps['children']) => children;
