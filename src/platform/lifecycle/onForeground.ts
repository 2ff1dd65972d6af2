import { AppState } from 'react-native';

/** Calls back whenever the user returns to the app, or to its tab. */
export function onForeground(listener: () => void) {
  const subscription = AppState.addEventListener('change', state => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}
