import { IS_ANDROID } from '@/platform/os';
import { calcHeight } from '@/ui/scaling/scaling';

/** Of the box that a field's text stands in. */
export const FIELD_HEIGHT = calcHeight(IS_ANDROID ? 59 : 49);
