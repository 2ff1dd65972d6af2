import * as SecureStore from 'expo-secure-store';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { TokenStorage } from './tokenStorageType';

const KEY = 'token';
/** An iPhone keeps the token when the app is deleted. This goes with the app, so a new one isn't signed in. */
const WRITTEN = 'isTokenWritten';

/** The bearer token: on phones in the system's secure store. */
export const tokenStorage: TokenStorage = {
  read: async () => ((await deviceStorage.getItem(WRITTEN)) ? SecureStore.getItemAsync(KEY) : null),
  async write(token) {
    // An iPhone that lies locked opens the app when a film has gone up: else nobody would be signed in.
    const keychainAccessible = SecureStore.AFTER_FIRST_UNLOCK;
    await SecureStore.setItemAsync(KEY, token, { keychainAccessible });
    await deviceStorage.setItem(WRITTEN, 'true');
  },
  remove: () => SecureStore.deleteItemAsync(KEY),
};
