import { BackHandler } from 'react-native';

/**
 * Asks to be told of Android's back key or the browser's Back button. The newest listener is asked
 * first; one that answers true has taken the press. Returns the way to stop listening.
 */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
