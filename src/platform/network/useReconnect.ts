import { useEffect } from 'react';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { getNetworkState, onNetworkChange } from './network';

/** Calls back each time a lost connection has returned. */
export function useReconnect(onReconnect: () => void) {
  const goOn = useEffectEvent(onReconnect);
  useEffect(() => {
    let wasLost = getNetworkState().isConnected === false;
    return onNetworkChange(() => {
      const { isConnected } = getNetworkState();
      // Null: the device can't tell.
      if (isConnected === null) return;
      if (isConnected && wasLost) goOn();
      wasLost = !isConnected;
    });
  }, []);
}
