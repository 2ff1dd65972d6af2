import { jest } from '@jest/globals';

jest.mock(
  'react-native-safe-area-context',
  () =>
    (jest.requireActual('react-native-safe-area-context/jest/mock') as { default: object }).default,
);
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-constants', () => {
  const { settings } = jest.requireActual<{ settings: object }>('../../app.config');
  return { __esModule: true, default: { expoConfig: { extra: { settings } } } };
});
jest.mock('expo-secure-store', () => {
  const kept = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => kept.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void kept.set(key, value),
    deleteItemAsync: async (key: string) => void kept.delete(key),
  };
});
jest.mock('expo-crypto', () => {
  const { randomUUID } = jest.requireActual<{ randomUUID(): string }>('node:crypto');
  return { randomUUID };
});
// These packages look for their native half as soon as they are loaded.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-video', () => {
  const nothing = () => undefined;
  const player = { play: nothing, pause: nothing, addListener: () => ({ remove: nothing }) };
  return { VideoView: 'VideoView', useVideoPlayer: () => player };
});
