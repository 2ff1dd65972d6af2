import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { DraftEntry } from './draftsSlice';

const KEY = 'draft-vesk-ids';

const isEntry = (value: unknown): value is DraftEntry =>
  Array.isArray(value) && value.length === 3 && value.every(part => typeof part === 'number');

/** Whatever is no list of entries was not stored by this app. */
export async function readDrafts(): Promise<DraftEntry[]> {
  const stored: unknown = JSON.parse((await deviceStorage.getItem(KEY)) ?? '[]');
  return Array.isArray(stored) ? stored.filter(isEntry) : [];
}

/** Nobody waits for the device: the store has the list already. */
export const writeDrafts = (drafts: DraftEntry[]) => {
  deviceStorage.setItem(KEY, JSON.stringify(drafts)).catch(() => undefined);
};
