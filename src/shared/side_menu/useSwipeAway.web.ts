import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { dropNextClick } from '@/ui/motion/dropNextClick';
import { isAwayFromMenu, isSideways } from './swipe';

type Place = Pick<Touch, 'clientX' | 'clientY'>;

const placeOf = (event: MouseEvent | TouchEvent): Place =>
  'changedTouches' in event ? event.changedTouches[0] : event;

/** Closes a panel when a finger that moved to the side lifts. */
export function useSwipeAway(panel: RefObject<View | null>, leave: () => void): object {
  const finish = useEffectEvent((from: Place, to: Place) => {
    const dx = to.clientX - from.clientX;
    if (!isSideways(dx, to.clientY - from.clientY)) return;
    dropNextClick();
    if (isAwayFromMenu(dx)) leave();
  });

  useEffect(() => {
    const element = elementOf(panel.current);
    let start: Place | undefined;
    const begin = (event: MouseEvent | TouchEvent) => {
      const isInField = (event.target as Element).closest('input, textarea') !== null;
      start = isInField ? undefined : placeOf(event);
    };
    const end = (event: MouseEvent | TouchEvent) => {
      if (start) finish(start, placeOf(event));
      start = undefined;
    };
    element.addEventListener('touchstart', begin, { passive: true });
    element.addEventListener('touchend', end);
    // In the web app a mouse selects texts; in the phone app it is the finger.
    if (!isWeb) {
      element.addEventListener('mousedown', begin);
      window.addEventListener('mouseup', end);
    }
    return () => {
      element.removeEventListener('touchstart', begin);
      element.removeEventListener('touchend', end);
      element.removeEventListener('mousedown', begin);
      window.removeEventListener('mouseup', end);
    };
  }, [panel]);

  return {};
}
