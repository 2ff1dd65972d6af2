import type { RefObject } from 'react';

/** How a save ends for its screen; nothing happens to one that has been left meanwhile. */
export function endSave(
  setIsBusy: (isBusy: boolean) => void,
  isMounted: RefObject<boolean>,
  leadOn: () => void,
) {
  const whileMounted = (act?: () => void) => () => {
    if (!isMounted.current) return;
    setIsBusy(false);
    act?.();
  };
  return { callback: whileMounted(leadOn), onError: whileMounted() };
}
