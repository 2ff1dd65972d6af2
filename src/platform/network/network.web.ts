import type { NetworkState } from './networkState';

// Only some browsers name the kind of connection.
const connection = (navigator as Navigator & { connection?: { type?: string } }).connection;

const read = (): NetworkState => ({
  isConnected: navigator.onLine,
  type: navigator.onLine ? (connection?.type ?? 'unknown') : 'none',
  ip: '',
  carrier: '',
});

let current = read();

export function getNetworkState(): NetworkState {
  const now = read();
  if (now.isConnected !== current.isConnected || now.type !== current.type) current = now;
  return current;
}

export function onNetworkChange(listener: () => void): () => void {
  window.addEventListener('online', listener);
  window.addEventListener('offline', listener);
  return () => {
    window.removeEventListener('online', listener);
    window.removeEventListener('offline', listener);
  };
}
