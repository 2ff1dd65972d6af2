import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { navigationRef } from '@/core/navigation/navigate';
import type { TextRef } from '@/ui/text/BaseText';
import { findHeadingSince, isHeadingShown } from '@/ui/text/headings';

/** How often a screen is looked at that may still be loading: 10 times 300 ms. */
const LOOKS = 10;
const PAUSE = 300;
/** A new screen may be drawn before the navigator tells of it, ms. */
const EARLY = 200;

/**
 * The stacks draw their screens themselves, so phones don't know that one has come: screen readers are
 * led to its heading.
 */
export function useHeadingFocus() {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let shown: string | undefined;
    const headings = new Map<string, TextRef>();

    const look = (screen: string, since: number, looksLeft: number) => {
      const known = headings.get(screen);
      const heading = known && isHeadingShown(known) ? known : findHeadingSince(since);
      if (heading) {
        headings.set(screen, heading);
        AccessibilityInfo.sendAccessibilityEvent(heading, 'focus');
      } else if (looksLeft > 0) timer = setTimeout(look, PAUSE, screen, since, looksLeft - 1);
    };

    const stop = navigationRef.addListener('state', () => {
      const screen = navigationRef.getCurrentRoute()?.key;
      if (!screen || screen === shown) return;
      shown = screen;
      clearTimeout(timer);
      timer = setTimeout(look, PAUSE, screen, Date.now() - EARLY, LOOKS);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);
}
