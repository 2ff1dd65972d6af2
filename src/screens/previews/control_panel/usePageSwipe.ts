import { useLayoutEffect, useState } from 'react';
import { PanResponder } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';

const STARTS_AT = 8;

interface Pages {
  next: () => void;
  previous: () => void;
}

function createSwipe() {
  let pages: Pages | undefined;
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
      Math.abs(dx) > STARTS_AT && Math.abs(dx) > Math.abs(dy),
    onPanResponderRelease: (_, { dx }) => {
      // The next page waits where the text runs to.
      const distance = getIsRtl() ? -dx : dx;
      if (distance < 0) pages?.next();
      else pages?.previous();
    },
  });
  return { panHandlers, update: (to: Pages) => void (pages = to) };
}

/** Swipes sideways turn the pages. */
export function usePageSwipe(pages: Pages) {
  const [{ panHandlers, update }] = useState(createSwipe);
  useLayoutEffect(() => update(pages));
  return panHandlers;
}
