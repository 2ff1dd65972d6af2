import { Linking } from 'react-native';

/** Null where the system has no page for the app. */
export const openAppSettings: (() => void) | null = () => void Linking.openSettings();
