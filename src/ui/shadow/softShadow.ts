import type { ViewStyle } from 'react-native';
import { colors } from '../theme/theme';

export interface SoftShadow {
  /** How far the shadow reaches, in points. */
  distance?: number;
  /** Across (to the right) and down, in points. */
  offset?: readonly [x: number, y: number];
  color?: string;
}

/** The shadow under white cards and round buttons, as a style for the element itself. */
export const softShadow = ({
  distance = 10,
  offset: [x, y] = [0, 2],
  color = colors.shadowColor,
}: SoftShadow = {}): ViewStyle => ({ boxShadow: `${x}px ${y}px ${distance}px ${color}` });
