import { useEffect, useMemo, useState } from 'react';

/** As many as fill a screen, and some more. */
const FIRST = 12;
/** Long enough for a screen to show and answer in between, in ms. */
const PAUSE = 250;

/** For a list that can't draw rows on demand: its first items at once, the others soon after them. */
export function useFirstOf<Item>(items: Item[]): Item[] {
  const [count, setCount] = useState(FIRST);
  const isWhole = count >= items.length;
  useEffect(() => {
    if (isWhole) return;
    const timer = setTimeout(() => setCount(count * 2), PAUSE);
    return () => clearTimeout(timer);
  }, [isWhole, count]);
  return useMemo(() => (isWhole ? items : items.slice(0, count)), [isWhole, items, count]);
}
