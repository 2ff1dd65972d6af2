import { deviceStorage } from './deviceStorage';

/** Whether this is asked for the first time on this device: for what is explained once. */
export async function isFirstTime(key: string) {
  if (await deviceStorage.getItem(key)) return false;
  await deviceStorage.setItem(key, 'true');
  return true;
}
