import { useInsertionEffect, useRef, useState } from 'react';

/**
 * What an effect calls without being run again for it: always the function of the latest render.
 * React's own hook keeps that of the first render in `memo` and `forwardRef` components (19.2.3).
 */
export function useEffectEvent<Args extends unknown[], Result>(
  handler: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(handler);
  useInsertionEffect(() => {
    latest.current = handler;
  });
  const [event] = useState(
    () =>
      (...args: Args) =>
        latest.current(...args),
  );
  return event;
}
