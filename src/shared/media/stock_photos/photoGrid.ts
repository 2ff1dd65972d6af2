import { DEFAULT_IMAGE_HEIGHT, DEFAULT_IMAGE_WIDTH } from '@/data/uploads/media_files/mediaLimits';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';

export const PHOTO_COLUMNS = isWeb ? 3 : 2;
export const PHOTO_GAP = calcHeight(10);
export const PHOTO_RATIO = DEFAULT_IMAGE_WIDTH / DEFAULT_IMAGE_HEIGHT;

/** All that is not photo in a line of them. */
const MARGINS = calcWidth(50);

/** The size in which photos are asked for, in whole points. */
export function getPhotoSize(width: number) {
  const photo = (width - MARGINS) / PHOTO_COLUMNS;
  return { width: Math.round(photo), height: Math.round(photo / PHOTO_RATIO) };
}
