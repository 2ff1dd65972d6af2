import { useEffect, useState } from 'react';
import { lazyPart } from '@/ui/lazy/lazyPart';
import type { phoneTools } from './phoneTools';

let loaded: typeof phoneTools | undefined;

const load = lazyPart(async () => {
  loaded = (await import('./phoneTools')).phoneTools;
  return loaded;
});

/** The rules of phone numbers weigh more than the page that people sign in on: they come later. */
export function usePhoneTools() {
  const [tools, setTools] = useState(loaded);
  useEffect(() => {
    // Without them the field takes plain digits; opening the countries tries again.
    if (!loaded) load().then(setTools, () => undefined);
  }, []);
  return { tools, loadTools: async () => setTools(await load()) };
}
