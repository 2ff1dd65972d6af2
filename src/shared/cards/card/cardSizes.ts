import { isWeb } from '@/platform/os';
import { calcWidth } from '@/ui/scaling/scaling';

/** Width by height; cards take the width of their column. */
export const COVER_RATIO = isWeb ? 220 / 276 : 165 / 250;
export const COVER_RADIUS = 18;

/** Two lines of the name and the counters, whatever the name needs: rows stay even. */
export const TEXTS_HEIGHT = isWeb ? 68 : calcWidth(62);
/** Without counters. */
export const NAME_HEIGHT = TEXTS_HEIGHT - 24;
/** Between two rows, and how much of it lies above: lists cut off what stands out of a row. */
export const ROW_GAP = isWeb ? 20 : calcWidth(14);
export const FOCUS_RING = 6;

export const getRowHeight = (cardWidth: number, isSmall = false) =>
  cardWidth / COVER_RATIO + (isSmall ? NAME_HEIGHT : TEXTS_HEIGHT) + ROW_GAP;
