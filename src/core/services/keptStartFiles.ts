import type { Resource } from 'i18next';
import type { AppConfig } from '@/core/activity/appActivityRecords';
import { APP_VERSION } from '@/core/environment/environment';
import { inBrowser } from '@/platform/os';
import { deviceStorage } from '@/platform/storage/deviceStorage';

/** Without them the app has nothing to say. */
export interface StartFiles {
  config: AppConfig;
  translations: Resource;
}

const KEY = 'startFiles';

/** Those of the last start, on phones: its texts are good enough to begin with. */
export async function readStartFiles(): Promise<StartFiles | null> {
  if (inBrowser) return null;
  try {
    const { version, ...files } = JSON.parse((await deviceStorage.getItem(KEY)) ?? '{}');
    // A new version has texts that the older file lacks.
    return version === APP_VERSION ? files : null;
  } catch {
    return null;
  }
}

export async function keepStartFiles(files: StartFiles): Promise<void> {
  if (inBrowser) return;
  const record = JSON.stringify({ version: APP_VERSION, ...files });
  // Without storage each start waits for them.
  await deviceStorage.setItem(KEY, record).catch(() => undefined);
}
