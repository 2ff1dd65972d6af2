import { useEffect } from 'react';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { navigationRef } from '@/core/navigation/navigate';
import { isWeb } from '@/platform/os';

/** How often a screen is looked at that may still be loading: 30 times 100 ms. */
const LOOKS = 30;
const PAUSE = 100;
/** On phones the new screen slides over the old one, ms. */
const SLIDE = isWeb ? 0 : 350;

/** Panels of the side menu wait beside the screens, and have headings, too. */
const isInSight = (element: HTMLElement) =>
  element.checkVisibility({ visibilityProperty: true }) &&
  !element.closest('[inert], [aria-hidden="true"], [role="dialog"]');

const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('h1, [role="heading"]')].find(isInSight);

/**
 * The button that opened a screen is gone with the screen before, and the focus with it: it moves on
 * to the new heading, so that screen readers say where one is.
 */
export function useHeadingFocus() {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let shown = '';

    const look = (looksLeft: number) => {
      // A field of the new screen may have the focus, or the button of the old one for a moment longer.
      const heading = document.activeElement === document.body && findHeading();
      if (heading) {
        heading.tabIndex = -1;
        heading.style.outline = 'none';
        heading.focus({ preventScroll: true });
      } else if (looksLeft > 0) timer = setTimeout(look, PAUSE, looksLeft - 1);
    };

    const stop = navigationRef.addListener('state', () => {
      const routes = getCurrentRoutes().join('/');
      if (routes === shown) return;
      shown = routes;
      clearTimeout(timer);
      timer = setTimeout(look, SLIDE + PAUSE, LOOKS);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);
}
