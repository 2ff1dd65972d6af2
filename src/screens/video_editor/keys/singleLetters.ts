import { deviceStorage } from '@/platform/storage/deviceStorage';
import { sharedValue } from '@/platform/lifecycle/sharedValue';

const KEY = 'videoEditorSingleLetters';

/** Whether single letters are commands: who dictates turns them off, as each word would press several. */
export const singleLetters = sharedValue(true);

// Where storage is forbidden, they stay on.
void deviceStorage.getItem(KEY).then(
  kept => singleLetters.set(kept !== 'off'),
  () => undefined,
);

export function setSingleLetters(areOn: boolean) {
  singleLetters.set(areOn);
  deviceStorage.setItem(KEY, areOn ? 'on' : 'off').catch(() => undefined);
}
