import { useRef } from 'react';
import type { View } from 'react-native';

/** Takes a part of the screen away from touches and screen readers; it stays in sight. */
export function useInert(isInert: boolean) {
  const ref = useRef<View>(null);
  return {
    ref,
    pointerEvents: isInert ? 'none' : 'auto',
    accessibilityElementsHidden: isInert,
    importantForAccessibility: isInert ? 'no-hide-descendants' : 'auto',
  } as const;
}
