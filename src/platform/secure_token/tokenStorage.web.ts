import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { TokenStorage } from './tokenStorageType';

const KEY = 'token';

export const tokenStorage: TokenStorage = {
  read: () => deviceStorage.getItem(KEY),
  write: token => deviceStorage.setItem(KEY, token),
  remove: () => deviceStorage.removeItem(KEY),
};
