import { useLayoutEffect, useState, type RefObject } from 'react';
import { PanResponder, type View } from 'react-native';
import { isAwayFromMenu, isSideways } from './swipe';

function createSwipe() {
  let leave = () => {};
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => isSideways(dx, dy),
    onPanResponderRelease: (_, { dx }) => {
      if (isAwayFromMenu(dx)) leave();
    },
  });
  return { panHandlers, update: (next: () => void) => void (leave = next) };
}

/** Closes a panel when a finger that moved to the side lifts. The panel spreads what it returns. */
export function useSwipeAway(_panel: RefObject<View | null>, leave: () => void) {
  const [{ panHandlers, update }] = useState(createSwipe);
  useLayoutEffect(() => update(leave));
  return panHandlers;
}
