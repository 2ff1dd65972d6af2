import { useLayoutEffect } from 'react';
import { hideSplash } from './hideSplash';

/** At once: on a slow machine the page is busy for a good while after the screen is there. */
export function useHideSplash(isDrawn: boolean) {
  useLayoutEffect(() => {
    if (isDrawn) hideSplash();
  }, [isDrawn]);
}
