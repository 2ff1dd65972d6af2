import { deviceInfo } from '@/platform/device/deviceInfo';
import { PLATFORM } from '@/platform/os';

interface StoreVersion {
  storeUrl: string;
  /** Published in the store. */
  latestVersion: string;
  /** Installed. */
  currentVersion: string;
}

/** Asks the service that knows the stores' versions. Rejects unless the answer is complete. */
export async function lookUpStoreVersion(
  serviceUrl: string,
  appStoreId: string,
): Promise<StoreVersion> {
  const address = new URL(serviceUrl);
  address.searchParams.set('id', appStoreId);
  address.searchParams.set('os', PLATFORM);
  const response = await fetch(address.href, { credentials: 'omit' });
  if (!response.ok) throw new Error(`The store lookup answered ${response.status}.`);
  const { storeUrl, latestVersion } = ((await response.json()) ?? {}) as Partial<StoreVersion>;
  if (typeof latestVersion !== 'string' || !/^https?:\/\//.test(storeUrl ?? ''))
    throw new Error('The store lookup gave no version or no store page.');
  return { storeUrl: storeUrl as string, latestVersion, currentVersion: deviceInfo.versionName };
}
