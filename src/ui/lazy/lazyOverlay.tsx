import { useEffect, useState, type ComponentType } from 'react';
import { lazyPart } from './lazyPart';

/**
 * What opens over a screen, with code that comes when it is first drawn, or before by `preload`. Until
 * then nothing shows.
 */
export function lazyOverlay<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let Part: ComponentType<Props> | undefined;
  const loadOnce = lazyPart(async () => (Part = await load()));
  // A failure is recorded there; the next press begins anew.
  const preload = () =>
    loadOnce().then(
      () => undefined,
      () => undefined,
    );

  function LazyOverlay(props: Props) {
    const [Loaded, setLoaded] = useState(() => Part);
    useEffect(() => void preload().then(() => setLoaded(() => Part)), []);
    return Loaded ? <Loaded {...props} /> : null;
  }
  return Object.assign(LazyOverlay, { preload });
}
