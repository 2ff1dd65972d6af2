import { getCurrentRoutes } from './currentRoutes';
import { isHome, navigationRef } from './navigate';

const isCovered = () =>
  getCurrentRoutes()
    .slice(1, 2)
    .some(name => !isHome(name));

/** Until no other screen lies over the home; nothing to wait for when none does. */
export const untilHomeShown = () =>
  isCovered()
    ? new Promise<void>(resolve => {
        const stop = navigationRef.addListener('state', () => {
          if (isCovered()) return;
          stop();
          resolve();
        });
      })
    : undefined;
