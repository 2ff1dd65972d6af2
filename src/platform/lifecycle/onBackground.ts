import { AppState } from 'react-native';

/** Calls back whenever the user turns away from the app, or from its tab. A phone may end it any time then. */
export function onBackground(listener: () => void) {
  const subscription = AppState.addEventListener('change', state => {
    if (state !== 'active') listener();
  });
  return () => subscription.remove();
}
