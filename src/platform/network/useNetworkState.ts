import { useSyncExternalStore } from 'react';
import { getNetworkState, onNetworkChange } from './network';

export const useNetworkState = () => useSyncExternalStore(onNetworkChange, getNetworkState);
