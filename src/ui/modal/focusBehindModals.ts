import { useRef } from 'react';
import type { View } from 'react-native';

/** Phones have no focus to keep: their screen readers follow what is on screen. */
export function rememberFocus() {}

/** Takes what lies behind an open modal out of reach of screen readers. */
export function useBehindModals(isCovered: boolean) {
  return {
    ref: useRef<View>(null),
    accessibilityElementsHidden: isCovered,
    importantForAccessibility: isCovered ? ('no-hide-descendants' as const) : ('auto' as const),
  };
}
