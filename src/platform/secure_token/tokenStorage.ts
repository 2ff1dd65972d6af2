import * as SecureStore from 'expo-secure-store';
import type { TokenStorage } from './tokenStorageType';

const KEY = 'token';

/** The bearer token: on phones in the system's secure store. */
export const tokenStorage: TokenStorage = {
  read: () => SecureStore.getItemAsync(KEY),
  write: token => SecureStore.setItemAsync(KEY, token),
  remove: () => SecureStore.deleteItemAsync(KEY),
};
