import type { StyleProp, ViewStyle } from 'react-native';

export interface LoadingBarProps {
  total: number;
  current: number;
  /** In points, scaled by the caller. */
  width?: number;
  /** How long the bar takes to reach a new value, in ms. */
  duration?: number;
}

export interface LoadingBarFillProps {
  /** In points. */
  missing: number;
  duration: number;
  style: StyleProp<ViewStyle>;
}
