import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

/** How much of the app the keyboard covers, in points; 0 while there is none. */
export function useKeyboardHeight() {
  const { height } = useSafeAreaFrame();
  // The height that Android tells is less than that by its navigation bar, under which the app lies.
  const [top, setTop] = useState<number>();
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setTop(endCoordinates.screenY),
      ),
      Keyboard.addListener('keyboardDidHide', () => setTop(undefined)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);
  return { keyboardHeight: top === undefined ? 0 : Math.max(0, height - top) };
}
