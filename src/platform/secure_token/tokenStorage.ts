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
    await SecureStore.setItemAsync(KEY, token);
    await deviceStorage.setItem(WRITTEN, 'true');
  },
  remove: () => SecureStore.deleteItemAsync(KEY),
};
