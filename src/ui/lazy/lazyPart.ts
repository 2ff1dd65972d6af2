import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';

/** Before a lost file is asked for again, ms. */
const WAITS = [300, 1500];

/**
 * Code that comes when it is first needed: one load, however often it is asked for. What got lost on
 * the way is asked for again; if that doesn't help, the failure is recorded and the next call begins anew.
 */
export function lazyPart<Part>(load: () => Promise<Part>) {
  let loading: Promise<Part> | undefined;

  const loadPatiently = async () => {
    for (const wait of WAITS) {
      try {
        return await load();
      } catch {
        await new Promise(resolve => setTimeout(resolve, wait));
      }
    }
    return load();
  };

  return () => {
    loading ??= loadPatiently().catch((error: unknown) => {
      loading = undefined;
      coreHost().dispatch(logError({ event: 'lazyPart: error', error }));
      throw error;
    });
    return loading;
  };
}
