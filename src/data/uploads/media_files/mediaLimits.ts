import { calcHeight, calcWidth } from '@/ui/scaling/scaling';

/** Of a picked file, in bytes; creators read "250 MB". */
export const MAX_MEDIA_SIZE = 250 * 1024 ** 2;

/** The part of a stock photo that is asked for. */
export const DEFAULT_IMAGE_WIDTH = calcWidth(248);
export const DEFAULT_IMAGE_HEIGHT = calcHeight(361);
