import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const take = (answer: boolean) => void (isReduced = answer);

/** Resolves when the system has said whether its user wants less motion. */
export const motionKnown = AccessibilityInfo.isReduceMotionEnabled().then(take);
AccessibilityInfo.addEventListener('reduceMotionChanged', take);

export const isMotionReduced = () => isReduced;

/** How long something moves, in ms: not at all for who wants less motion. */
export const moving = (ms: number) => (isReduced ? 0 : ms);
