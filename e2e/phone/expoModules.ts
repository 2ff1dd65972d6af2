import { createHash, randomFillSync, randomUUID } from 'node:crypto';
import getConfig from '../../app.config';
import { browserModule } from './browserModule';
import { expoFetch } from './expoFetch';
import { files } from './files';
import { mediaModules } from './mediaModules';
import type { PhoneSystem } from './PhoneSystem';

/** Of Expo's packages: what journeys need of each, by its name. */
export function expoModules(system: PhoneSystem): Record<string, object> {
  const { device, backend } = system;
  const { os, secured } = device;
  const appConfig = getConfig();
  const { settings } = appConfig.extra!;
  // As for a phone that works with a backend on another machine.
  const extra = { settings: { ...settings, localBackend: backend } };

  return {
    ExponentConstants: { manifest: JSON.stringify({ ...appConfig, extra }) },
    ExpoApplication: {
      applicationId: os === 'ios' ? appConfig.ios?.bundleIdentifier : appConfig.android?.package,
      getIosIdForVendorAsync: async () => 'this-phone',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
    },
    ExpoDevice: { modelName: 'Phone', osVersion: '16', deviceType: 1 },
    ExpoFetchModule: expoFetch,
    ExpoImage: { configureCache: () => undefined },
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoLinking: {
      getLinkingURL: () => system.link,
      clearInitialURL: () => void (system.link = null),
    },
    ExpoLocalization: { getLocales: () => [{ languageTag: device.language }] },
    ExpoSplashScreen: { hide: () => undefined, preventAutoHideAsync: async () => true },
    ExpoWebBrowser: browserModule(system),
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secured.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secured.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secured.delete(key),
    },
    FileSystem: files(system),
    ...mediaModules(system),
    ExpoCrypto: {
      randomUUID,
      getRandomValues: randomFillSync,
      digestStringAsync: async (kind: string, data: string, options: { encoding: 'base64' }) =>
        createHash(kind.replace('-', '')).update(data).digest(options.encoding),
    },
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => ({
        granted: false,
        status: 'undetermined',
        canAskAgain: true,
      }),
    },
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => system.pushResponse,
      clearLastNotificationResponse: () => void (system.pushResponse = null),
    },
  };
}
