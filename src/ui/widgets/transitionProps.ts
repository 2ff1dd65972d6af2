import type { TextProps, ViewProps } from 'react-native';

export interface Eased {
  /** At least two styles that name the same properties, each a number or a colour. */
  states: readonly Readonly<Record<string, string | number>>[];
  /** The one to be in. */
  state: number;
  /** The one to come from when the view appears; without it nothing moves then. */
  from?: number;
  /** In milliseconds. */
  duration?: number;
}

export type TransitionProps = ViewProps & Eased;
export type TransitionTextProps = TextProps & Eased;
