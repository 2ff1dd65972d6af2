import { useEffect, useRef, type RefObject } from 'react';

/** For callbacks that may come when their screen has gone. */
export function useIsMounted(): RefObject<boolean> {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);
  return isMounted;
}
