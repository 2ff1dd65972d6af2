import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState } from './networkState';

let current: NetworkState = { isConnected: null, type: 'unknown', ip: '', carrier: '' };
let stopWatching: (() => void) | undefined;
const listeners = new Set<() => void>();

function keep({ isConnected, type, details }: NetInfoState) {
  const told = details as { ipAddress?: string | null; carrier?: string | null } | null;
  current = { isConnected, type, ip: told?.ipAddress ?? '', carrier: told?.carrier ?? '' };
  listeners.forEach(listener => listener());
}

/** The last known state, the same object until it changes. Kept up to date while anybody listens. */
export function getNetworkState(): NetworkState {
  return current;
}

/** Calls the listener after each change. Returns the way to stop listening. */
export function onNetworkChange(listener: () => void): () => void {
  listeners.add(listener);
  stopWatching ??= NetInfo.addEventListener(keep);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    stopWatching?.();
    stopWatching = undefined;
  };
}
