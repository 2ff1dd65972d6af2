import Constants from 'expo-constants';
import type { BuildSettings } from '../../../app.config';
import { isWeb } from '@/platform/os';
import type { DeviceInfo } from './deviceRecords';

const settings = Constants.expoConfig?.extra?.settings as BuildSettings;
const page = globalThis as { __VESKS_ENV__?: 'prod' };

// The phone app in a browser bears the id of the build that it plays.
const phoneId = page.__VESKS_ENV__ === 'prod' ? 'com.vesks.app' : 'com.vesks.app.qa';

export const deviceInfo: DeviceInfo = {
  applicationId: isWeb ? '' : phoneId,
  versionName: settings.versionName,
  buildNumber: settings.buildNumber,
  hasNotch: false,
  hasDynamicIsland: false,
  uniqueId: async () => 'browser',
};
