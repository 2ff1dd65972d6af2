import { deviceStorage } from '@/platform/storage/deviceStorage';

/** Vesk id to the ISO time at which the vesk began to await its enhancements. */
type AwaitedEnhancements = Record<string, string>;

const KEY = 'avaiting-intro-enhancements';

/** Whatever is missing or unreadable counts as empty. */
export async function getAvaitingEnhancements(): Promise<AwaitedEnhancements> {
  try {
    const stored: unknown = JSON.parse((await deviceStorage.getItem(KEY)) ?? '{}');
    const isMap = typeof stored === 'object' && stored !== null && !Array.isArray(stored);
    return isMap ? (stored as AwaitedEnhancements) : {};
  } catch {
    return {};
  }
}

export const saveAvaitingEnhancements = (map: AwaitedEnhancements) =>
  deviceStorage.setItem(KEY, JSON.stringify(map));
