import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';

interface MediaSize {
  /** The media's own size. */
  initialWidth: number;
  initialHeight: number;
  /** Design sizes. */
  maxWidth: number;
  maxHeight: number;
  isGoogleSlides?: boolean;
}

const LEAST_SLIDES_WIDTH = 290;

/** The box that media of this shape get: wide ones fill the width, tall ones the height. */
export function formatMediaSize({
  initialWidth,
  initialHeight,
  maxWidth,
  maxHeight,
  isGoogleSlides = false,
}: MediaSize): { width: number; height: number } {
  // Media whose picture can't be shown have no size: most intros are upright.
  const ratio = initialWidth > 0 && initialHeight > 0 ? initialWidth / initialHeight : 9 / 16;
  if (ratio > 1 || (ratio === 1 && !isWeb)) {
    return { width: calcWidth(maxWidth), height: calcHeight(maxWidth) / ratio };
  }
  const width = ratio * calcWidth(maxHeight);
  const least = isGoogleSlides ? calcWidth(LEAST_SLIDES_WIDTH) : 0;
  return {
    width: width > maxWidth ? maxWidth : Math.max(width, least),
    height: calcHeight(maxHeight),
  };
}
