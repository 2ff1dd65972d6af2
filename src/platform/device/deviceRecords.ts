export interface DeviceInfo {
  applicationId: string;
  versionName: string;
  buildNumber: string;
  hasNotch: boolean;
  hasDynamicIsland: boolean;
  uniqueId(): Promise<string>;
}
