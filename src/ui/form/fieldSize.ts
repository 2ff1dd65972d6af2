import { IS_ANDROID } from '@/platform/os';
import { calcHeight } from '@/ui/scaling/scaling';

/** Of the box that a field's text stands in; on the smallest phones still as high as a finger needs. */
export const FIELD_HEIGHT = Math.max(44, calcHeight(IS_ANDROID ? 59 : 49));
