import { Platform } from 'react-native';

type Os = 'ios' | 'android' | 'web';

/** A browser can run the phone app: the page then names the phone before the bundle starts. */
const page = globalThis as { __VESKS_OS__?: Os };

export const PLATFORM: Os = page.__VESKS_OS__ ?? (Platform.OS as Os);
export const isWeb = PLATFORM === 'web';
export const IS_IOS = PLATFORM === 'ios';
export const IS_ANDROID = PLATFORM === 'android';

/** True for the web app and for the phone app in a browser: there is a page, and no native module. */
export const inBrowser = Platform.OS === 'web';
