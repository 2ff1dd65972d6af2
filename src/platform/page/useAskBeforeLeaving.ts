import { useEffect } from 'react';
import { askBeforeLeaving } from './askBeforeLeaving';

export function useAskBeforeLeaving(isUnsaved: boolean) {
  useEffect(() => (isUnsaved ? askBeforeLeaving() : undefined), [isUnsaved]);
}
