import type { ViewStyle } from 'react-native';
import { colors } from '@/ui/theme/theme';

interface ShadowSettings {
  /** How far the shadow reaches, in points. */
  distance?: number;
  /** Across (to the right) and down, in points. */
  offset?: readonly [x: number, y: number];
  color?: string;
}

/** A shadow as a style for the element itself. */
export const createShadow = ({
  distance = 10,
  offset: [x, y] = [0, 2],
  color = colors.shadowColor,
}: ShadowSettings = {}): ViewStyle => ({ boxShadow: `${x}px ${y}px ${distance}px ${color}` });

/** The two heights at which things lie over a screen. */
export const shadows = {
  /** Round buttons, cards, headers: part of the screen. */
  raised: createShadow({ distance: 16, offset: [0, 4] }),
  /** Dialogs, sheets and toasts: over the screen. */
  floating: createShadow({ distance: 32, offset: [0, 8], color: colors.transparentBlack }),
};
