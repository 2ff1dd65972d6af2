import { useEffect } from 'react';
import { askBeforeLeaving } from './askBeforeLeaving';

/** For work that saves itself when its screen is left, but is lost with the page. */
export function useAskBeforeLeaving(isUnsaved: boolean) {
  useEffect(() => (isUnsaved ? askBeforeLeaving() : undefined), [isUnsaved]);
}
