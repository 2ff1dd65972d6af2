import { createContext, useLayoutEffect, useState } from 'react';
import { PanResponder, type GestureResponderHandlers } from 'react-native';
import type { ModalSettings, SwipeDirection } from './modalSettings';

interface Swipe extends Pick<ModalSettings, 'swipeDirection' | 'onSwipeComplete'> {
  /** Moves the content by this many points while the finger is down. */
  drag: (distance: number) => void;
  letGo: () => void;
}

const STARTS_AT = 8;
const FAR_ENOUGH = 100;
/** Points a millisecond. */
const FAST_ENOUGH = 0.8;

function createSwipe() {
  let swipe: Swipe = { drag: () => {}, letGo: () => {} };
  const directionOf = (dy: number): SwipeDirection | undefined =>
    [swipe.swipeDirection ?? []].flat().find(direction => direction === (dy > 0 ? 'down' : 'up'));

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
      Math.abs(dy) > STARTS_AT && Math.abs(dy) > Math.abs(dx) && !!directionOf(dy),
    onPanResponderMove: (_, { dy }) => swipe.drag(directionOf(dy) ? dy : 0),
    onPanResponderTerminate: () => swipe.letGo(),
    onPanResponderRelease: (_, { dy, vy }) => {
      swipe.letGo();
      const swipingDirection = directionOf(dy);
      const isThrown = Math.abs(vy) > FAST_ENOUGH && vy * dy > 0;
      if (swipingDirection && (Math.abs(dy) > FAR_ENOUGH || isThrown))
        swipe.onSwipeComplete?.({ swipingDirection });
    },
  });
  return { panHandlers, update: (next: Swipe) => void (swipe = next) };
}

/** What a `ModalSwipeArea` listens with: one gesture for the modal, whatever is drawn anew. */
export function useModalSwipe(swipe: Swipe): GestureResponderHandlers {
  const [{ panHandlers, update }] = useState(createSwipe);
  useLayoutEffect(() => update(swipe));
  return panHandlers;
}

export const ModalSwipeContext = createContext<GestureResponderHandlers | undefined>(undefined);
