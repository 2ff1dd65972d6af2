import { useEffect, useState, type ComponentType } from 'react';
import { lazyPart } from './lazyPart';

/** What opens over a screen, with code that comes when it is first drawn. Until then nothing shows. */
export function lazyOverlay<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const loadOnce = lazyPart(load);
  return function LazyOverlay(props: Props) {
    const [Loaded, setLoaded] = useState<ComponentType<Props>>();
    useEffect(() => {
      // A failure is recorded there; the next press begins anew.
      loadOnce().then(
        part => setLoaded(() => part),
        () => undefined,
      );
    }, []);
    return Loaded ? <Loaded {...props} /> : null;
  };
}
