import { getNetworkState, onNetworkChange } from '@/platform/network/network';

export const isOffline = () => getNetworkState().isConnected === false;

/** Until there is a connection again, or the signal ends the wait. */
export const untilOnline = (signal: AbortSignal) =>
  new Promise<void>(resolve => {
    const look = () => {
      if (isOffline() && !signal.aborted) return;
      stop();
      signal.removeEventListener('abort', look);
      resolve();
    };
    const stop = onNetworkChange(look);
    signal.addEventListener('abort', look);
    look();
  });
