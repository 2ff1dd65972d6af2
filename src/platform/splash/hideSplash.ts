import * as SplashScreen from 'expo-splash-screen';

/** Calling it again, or before the screen behind is drawn, does no harm. */
export function hideSplash() {
  SplashScreen.hideAsync().catch(() => undefined);
}

/** Else the system hides it at the first view, which is empty. */
export function keepSplash() {
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
}
