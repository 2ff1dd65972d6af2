import type { Ref } from 'react';
import type { View, ViewProps } from 'react-native';

export interface GlidingProps extends ViewProps {
  ref?: Ref<View>;
  /** In points, to the right. */
  x?: number;
  /** In points, down. */
  y?: number;
  /** In degrees. */
  turn?: number;
  /** Out of sight once it has arrived; at once out of reach. It stays mounted. */
  isGone?: boolean;
  /** Of the way to a new place, in milliseconds. */
  duration: number;
}
