import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';
import { getPressed } from '@/ui/buttons/useTap';

let opener: ReturnType<typeof getPressed>;

/** To be called before the modal is drawn: screen readers come back to the button that opened it. */
export function rememberFocus() {
  opener = getPressed();
}

function giveFocusBack() {
  if (opener && typeof opener === 'object')
    AccessibilityInfo.sendAccessibilityEvent(opener, 'focus');
}

/** Takes what lies behind an open modal out of reach of screen readers. */
export function useBehindModals(isCovered: boolean) {
  useEffect(() => (isCovered ? giveFocusBack : undefined), [isCovered]);
  return {
    ref: useRef<View>(null),
    accessibilityElementsHidden: isCovered,
    importantForAccessibility: isCovered ? ('no-hide-descendants' as const) : ('auto' as const),
  };
}
