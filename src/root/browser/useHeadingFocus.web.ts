import { useEffect } from 'react';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { navigationRef } from '@/core/navigation/navigate';
import { isWeb } from '@/platform/os';

/** Between two looks, ms. */
const PAUSE = 150;
/** On phones the new screen slides over the old one, ms. */
const SLIDE = isWeb ? 0 : 400;

const isVisible = (element: HTMLElement) =>
  element.checkVisibility({ visibilityProperty: true }) &&
  !element.closest('[inert], [aria-hidden="true"]');

const isDisabled = (element: HTMLElement) => element.matches(':disabled, [aria-disabled="true"]');

/** Panels of the side menu wait beside the screens, and have headings, too. */
const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('h1, h2, [role="heading"]')].find(
    heading => isVisible(heading) && !heading.closest('[role="dialog"]'),
  );

const switches = '[aria-pressed], [aria-expanded]';

/** A switch that changes what stands around it may be drawn anew with that. */
const findAnew = (last: HTMLElement) =>
  last.matches(switches)
    ? [...document.querySelectorAll<HTMLElement>(switches)].find(
        each =>
          isVisible(each) &&
          each.ariaLabel === last.ariaLabel &&
          each.textContent === last.textContent,
      )
    : undefined;

/**
 * Buttons go with their screen or step, and the focus with them: it moves on to the heading that stands
 * there now, so that screen readers say where one is. A button that was only busy gets it back. Whoever
 * has left a button by himself is left alone.
 */
export function useHeadingFocus() {
  useEffect(() => {
    let last: HTMLElement | undefined;
    let wasBusy = false;
    let shown = '';
    let slidesUntil = 0;
    /** By screen: what had the focus when another one came. */
    const waysOut = new Map<string, HTMLElement>();
    let wayOut: HTMLElement | undefined;

    const remember = ({ target }: FocusEvent) => {
      last = target as HTMLElement;
      wayOut = undefined;
      wasBusy = false;
    };
    const look = () => {
      if (!last || document.activeElement !== document.body || Date.now() < slidesUntil) return;
      if (wayOut && isVisible(wayOut)) {
        wayOut.focus({ preventScroll: true });
        return;
      }
      if (isVisible(last)) {
        if (isDisabled(last)) wasBusy = true;
        else if (wasBusy) last.focus({ preventScroll: true });
        return;
      }
      const anew = findAnew(last);
      if (anew) {
        anew.focus();
        return;
      }
      const next = document.querySelector<HTMLElement>('[aria-modal="true"]') ?? findHeading();
      if (!next) return;
      next.tabIndex = -1;
      next.style.outline = 'none';
      next.focus({ preventScroll: true });
    };

    document.addEventListener('focusin', remember);
    const timer = setInterval(look, PAUSE);
    const stop = navigationRef.addListener('state', () => {
      const routes = getCurrentRoutes().join('/');
      if (routes === shown) return;
      // Low windows scroll over the page: a new screen shows from its top.
      scrollTo(0, 0);
      slidesUntil = Date.now() + SLIDE;
      if (last) waysOut.set(shown, last);
      wayOut = waysOut.get(routes);
      waysOut.delete(routes);
      shown = routes;
    });
    return () => {
      document.removeEventListener('focusin', remember);
      clearInterval(timer);
      stop();
    };
  }, []);
}
