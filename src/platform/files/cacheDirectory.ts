import { Paths } from 'expo-file-system';

/** Address of the app's cache folder, without a slash at its end. */
export const cacheDirectory = String(Paths.cache.uri).replace(/\/$/, '');
