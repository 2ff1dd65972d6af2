import { isWeb } from '@/platform/os';
import { calcWidth } from '@/ui/scaling/scaling';

export interface GridLayout {
  columns: number;
  /** Between two columns. */
  gap: number;
  /** Left and right of the grid. */
  inset: number;
}

/** Width of a web card from which on another column has to wait. */
const WEB_CARD = 200;
const SMALL_WEB_CARD = 170;

/** The margin of everything that stands in line with the cards. */
export function getGridInset(contentWidth: number) {
  if (!isWeb) return calcWidth(22);
  if (contentWidth < 560) return 16;
  return contentWidth < 900 ? 28 : 45;
}

/** Phones have a fixed number of columns; on the web it follows the window. */
export function getGridLayout(
  contentWidth: number,
  { isSmall = false, numColumns = 0 } = {},
): GridLayout {
  const inset = getGridInset(contentWidth);
  const fewest = isSmall ? 3 : 2;
  if (!isWeb) return { columns: numColumns || fewest, gap: calcWidth(isSmall ? 8 : 16), inset };
  const gap = contentWidth < 560 ? 12 : 24;
  const card = isSmall ? SMALL_WEB_CARD : WEB_CARD;
  const fitting = Math.floor((contentWidth - 2 * inset + gap) / (card + gap));
  return { columns: numColumns || Math.max(fewest, fitting), gap, inset };
}
