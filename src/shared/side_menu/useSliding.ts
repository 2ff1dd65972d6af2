import { useCallback, useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';

export const SLIDE_MS = 230;

interface Options {
  isVisible: boolean;
  onClose: () => void;
  /** Changes whenever the panel is asked for, also while it is on its way out. */
  opening: number;
  onLeave?: () => void;
}

/**
 * Where a panel stands or is heading. It leaves in sight when it closes itself, and its owner hears
 * of that at the end of the way, unless the panel was called back.
 */
export function useSliding({ isVisible, onClose, opening, onLeave }: Options) {
  const [isIn, setIsIn] = useState(isVisible);
  const [wish, setWish] = useState({ isVisible, opening });
  if (wish.isVisible !== isVisible || wish.opening !== opening) {
    setWish({ isVisible, opening });
    setIsIn(isVisible);
  }

  const reportEnd = useEffectEvent(() => onClose());
  useEffect(() => {
    if (isIn) return undefined;
    // Not the end of the animation: that gets lost when the page is in the background.
    const timer = setTimeout(() => reportEnd(), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [isIn]);

  const leave = useCallback(() => {
    setIsIn(false);
    onLeave?.();
  }, [onLeave]);

  return { isIn, leave };
}
