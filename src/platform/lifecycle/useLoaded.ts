import { useEffect, useState } from 'react';
import { useEffectEvent } from './useEffectEvent';

/**
 * Loads something for each new key, nothing without one. What comes late, for an earlier key or after
 * its component has gone, is dropped. Until something new is there it answers the last, with its key.
 */
export function useLoaded<Key extends string | number, Value>(
  key: Key | undefined,
  load: (key: Key) => Promise<Value>,
  onError: (error: unknown) => void = () => undefined,
  /** For keys that are typed: how long one has to stay, in ms. */
  delay = 0,
) {
  const [loaded, setLoaded] = useState<{ key: Key; value: Value }>();
  const begin = useEffectEvent(load);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    if (key === undefined) return undefined;
    let isWanted = true;
    const ask = () =>
      void begin(key).then(
        value => void (isWanted && setLoaded({ key, value })),
        (error: unknown) => void (isWanted && fail(error)),
      );
    const timer = delay > 0 ? setTimeout(ask, delay) : undefined;
    if (!timer) ask();
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [key, delay]);
  return loaded;
}
