import type { ReactNode, RefObject } from 'react';
import type { View } from 'react-native';
import type { Insets, Placement } from './placeTooltip';

/** How a bubble looks and closes. */
export interface TooltipSettings {
  text: string;
  /** In points. */
  fontSize?: number;
  withCloseIcon?: boolean;
  withGradient?: boolean;
  /** A tap outside leaves the bubble open. */
  disableBackgroundClose?: boolean;
  /** The side of the anchor on which the bubble stands if there is room. */
  placement?: Placement;
  /** Dims the screen around the bubble. */
  backgroundColor?: string;
  /** Parts of the screen that the bubble keeps clear of. */
  displayInsets?: Partial<Insets>;
}

export interface OpenTooltip extends TooltipSettings {
  id: number;
  anchor: RefObject<View | null>;
  hide: () => void;
  /** The anchor once more, above the dimmed screen. */
  copy?: ReactNode;
}
