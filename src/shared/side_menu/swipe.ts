import { getIsRtl } from '@/core/texts/i18n';

/** Points that a finger moves to the side before it is more than a press. */
const STARTS_AT = 10;

export const isSideways = (dx: number, dy: number) =>
  Math.abs(dx) > STARTS_AT && Math.abs(dx) > Math.abs(dy);

/** Panels leave the way they came. */
export const isAwayFromMenu = (dx: number) => (getIsRtl() ? dx < 0 : dx > 0);
