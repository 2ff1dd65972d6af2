import { PermissionsAndroid } from 'react-native';
import { IS_ANDROID } from '@/platform/os';

/** Android asks the user; whatever the answer, the picker tells what it may not read. */
export async function askToReadStorage(): Promise<void> {
  if (IS_ANDROID) {
    await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.READ_EXTERNAL_STORAGE);
  }
}
