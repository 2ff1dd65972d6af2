import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { IS_ANDROID } from '@/platform/os';
import type { DeviceInfo } from './deviceRecords';

const model = Device.modelId ?? '';
const generation = Number(/^iPhone(\d+),/.exec(model)?.[1] ?? 0);
// From iPhone15,2 on every model has the island, but for the 16e; the SE models have neither.
const hasDynamicIsland = generation >= 15 && model !== 'iPhone17,5';
const hasNotch =
  generation >= 11 && !hasDynamicIsland && !['iPhone12,8', 'iPhone14,6'].includes(model);

export const deviceInfo: DeviceInfo = {
  applicationId: Application.applicationId ?? '',
  versionName: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  hasDynamicIsland,
  hasNotch,
  uniqueId: async () =>
    IS_ANDROID ? Application.getAndroidId() : ((await Application.getIosIdForVendorAsync()) ?? ''),
};
