import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LoopingProps {
  children: ReactNode;
  /** Where it goes, in points: to the right, and down. */
  x?: number;
  y?: number;
  /** What it fades to. */
  opacity?: number;
  /** One way, in milliseconds. */
  duration: number;
  /** Goes back the way it came; otherwise it starts again from its place. */
  isReturning?: boolean;
  style?: StyleProp<ViewStyle>;
}
