import { useEffect, useState } from 'react';

const SHOWN_MS = 2500;

/** Controls stay while the video stands still, and for a moment after each sign of life. */
export function useControlsVisibility(paused: boolean) {
  const [signs, setSigns] = useState(0);
  const [isQuiet, setIsQuiet] = useState(false);

  useEffect(() => {
    if (paused) return undefined;
    const timer = setTimeout(() => setIsQuiet(true), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [paused, signs]);

  const wake = () => {
    setIsQuiet(false);
    setSigns(before => before + 1);
  };
  return { isShown: paused || !isQuiet, wake };
}
