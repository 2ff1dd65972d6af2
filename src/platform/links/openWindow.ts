import { Linking } from 'react-native';

/** Opens an address beside the app. */
export function openWindow(address: string): void {
  void Linking.openURL(address);
}
