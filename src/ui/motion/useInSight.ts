import { useEffect, useState } from 'react';

/** True while something is open, and until it has slid away. */
export function useInSight(isOpen: boolean, slideMs: number) {
  const [isSliding, setIsSliding] = useState(false);
  if (isOpen && !isSliding) setIsSliding(true);
  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setTimeout(() => setIsSliding(false), slideMs);
    return () => clearTimeout(timer);
  }, [isOpen, slideMs]);
  return isOpen || isSliding;
}
