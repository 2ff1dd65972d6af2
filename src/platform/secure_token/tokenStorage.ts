import * as SecureStore from 'expo-secure-store';

export interface TokenStorage {
  read(): Promise<string | null>;
  write(token: string): Promise<void>;
  remove(): Promise<void>;
}

const KEY = 'token';

/** The bearer token: on phones in the system's secure store. */
export const tokenStorage: TokenStorage = {
  read: () => SecureStore.getItemAsync(KEY),
  write: token => SecureStore.setItemAsync(KEY, token),
  remove: () => SecureStore.deleteItemAsync(KEY),
};
