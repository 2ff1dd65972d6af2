import { navigationRef } from './navigate';

const keyInFront = () => navigationRef.isReady() && navigationRef.getCurrentRoute()?.key;

/** Notes the screen in front. The answer tells, at any time, whether it still is. */
export function screenInFront() {
  const asked = keyInFront();
  return () => keyInFront() === asked;
}
