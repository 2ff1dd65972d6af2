import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useSyncExternalStore } from 'react';

/** Whether the screen around is the one in front. In a dialog, which has no screen, it always is. */
export function useScreenFocus() {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const ends = [
        navigation?.addListener('focus', listener),
        navigation?.addListener('blur', listener),
      ];
      return () => ends.forEach(end => end?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/** An effect for as long as that screen is in front. Nothing is drawn anew when it comes and goes. */
export function useFrontEffect(effect: () => void | (() => void)) {
  const navigation = use(NavigationContext);
  useEffect(() => {
    let end: ReturnType<typeof effect> | undefined;
    let isRunning = false;
    const follow = (isInFront: boolean) => {
      if (isInFront === isRunning) return;
      isRunning = isInFront;
      end?.();
      end = isInFront ? effect() : undefined;
    };
    const ends = [
      navigation?.addListener('focus', () => follow(true)),
      navigation?.addListener('blur', () => follow(false)),
      () => follow(false),
    ];
    follow(navigation?.isFocused() ?? true);
    return () => ends.forEach(stop => stop?.());
  }, [effect, navigation]);
}
