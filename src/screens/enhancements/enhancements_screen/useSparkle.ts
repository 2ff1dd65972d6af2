import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

const SPARKLE_MS = 2000;

/** The sparkle over the picture: when the screen opens, and whenever it is asked for again. */
export function useSparkle() {
  const isFocused = useIsFocused();
  const [since, setSince] = useState(1);
  const [isOver, setIsOver] = useState(0);
  useEffect(() => {
    if (!isFocused) return undefined;
    const timer = setTimeout(() => setIsOver(since), SPARKLE_MS);
    return () => clearTimeout(timer);
  }, [isFocused, since]);
  return {
    isSparkling: isFocused && isOver !== since,
    sparkle: () => setSince(before => before + 1),
  };
}
