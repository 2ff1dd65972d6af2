import { useEffect } from 'react';

/** The second press of a double click would mark a word, often one of the screen that the first has opened. */
function markNothing(event: MouseEvent) {
  const isInField = (event.target as Element).closest('input, textarea');
  if (event.detail > 1 && !isInField) event.preventDefault();
}

export function useUnmarkedText() {
  useEffect(() => {
    document.addEventListener('mousedown', markNothing);
    return () => document.removeEventListener('mousedown', markNothing);
  }, []);
}
