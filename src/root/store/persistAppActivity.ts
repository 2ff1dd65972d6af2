import {
  initialAppActivityState,
  PERSISTED_FIELDS,
  restored,
  type PersistedAppActivity,
} from '@/core/activity/appActivitySlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { AppStore } from './createAppStore';

const KEY = 'appActivity';

/** Fields of the right kind; whatever else was stored is left out. */
function readFields(text: string | null): Partial<PersistedAppActivity> {
  const stored: unknown = JSON.parse(text ?? '{}');
  if (typeof stored !== 'object' || stored === null) return {};
  const fields = stored as Record<string, unknown>;
  const isSameKind = (field: keyof PersistedAppActivity) => {
    const value = fields[field];
    if (field === 'currentFlow') return typeof value === 'object' && !Array.isArray(value);
    const initial = initialAppActivityState[field];
    return typeof value === typeof initial && Array.isArray(value) === Array.isArray(initial);
  };
  return Object.fromEntries(
    PERSISTED_FIELDS.filter(isSameKind).map(field => [field, fields[field]]),
  );
}

/**
 * Brings back the fields that outlive a restart, then stores them whenever one of them changes.
 * Nothing is written over a record that couldn't be read.
 */
export async function persistAppActivity({ dispatch, getState, subscribe }: AppStore) {
  const pick = () => {
    const { appActivity } = getState();
    return PERSISTED_FIELDS.map(field => appActivity[field]);
  };
  let last: unknown[] = [];
  try {
    const text = await deviceStorage.getItem(KEY);
    dispatch(restored(readFields(text)));
    // The first start stores the new installation's id.
    if (text) last = pick();
  } catch {
    last = pick();
  }
  const store = () => {
    const now = pick();
    if (now.every((value, index) => value === last[index])) return;
    last = now;
    const record = Object.fromEntries(PERSISTED_FIELDS.map((field, index) => [field, now[index]]));
    deviceStorage.setItem(KEY, JSON.stringify(record)).catch(() => undefined);
  };
  store();
  subscribe(store);
}
