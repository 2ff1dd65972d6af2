import type { NetworkState } from './networkState';

// Only some browsers name the kind of connection.
const connection = (navigator as Navigator & { connection?: { type?: string } }).connection;

/** The browser knows only of the network: what runs on the same machine answers without any. */
const isFromHere = /^(localhost|127\.0\.0\.1|\[::1\])$/.test(location.hostname);
let isAnswered = false;
const listeners = new Set<() => void>();

const read = (): NetworkState => {
  const isConnected = navigator.onLine || isAnswered;
  return {
    isConnected,
    type: isConnected ? (connection?.type ?? 'unknown') : 'none',
    ip: '',
    carrier: '',
  };
};

let current = read();

export function getNetworkState(): NetworkState {
  const now = read();
  if (now.isConnected !== current.isConnected || now.type !== current.type) current = now;
  return current;
}

async function follow() {
  isAnswered = false;
  if (isFromHere && !navigator.onLine)
    isAnswered = await fetch('/', { method: 'HEAD', cache: 'no-store' }).then(
      () => true,
      () => false,
    );
  listeners.forEach(listener => listener());
}

addEventListener('online', follow);
addEventListener('offline', follow);
if (!navigator.onLine) void follow();

export function onNetworkChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
