import { useEffect } from 'react';
import { hideSplash } from './hideSplash';

/** Uncovers the screen behind the splash when that is drawn. */
export function useHideSplash(isDrawn: boolean) {
  useEffect(() => {
    if (isDrawn) setTimeout(hideSplash, 0);
  }, [isDrawn]);
}
