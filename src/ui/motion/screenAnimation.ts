import { isWeb } from '@/platform/os';
import { isMotionReduced } from '@/platform/motion/reducedMotion';

/** How the screens of a stack come: phones slide them in, unless their user wants less motion. */
export const screenAnimation = () => (isWeb || isMotionReduced() ? 'none' : 'slide_from_right');
