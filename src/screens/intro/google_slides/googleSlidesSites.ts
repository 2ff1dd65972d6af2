import { localOrigin, localSites, settings } from '@/core/environment/settings';

/** What the import opens beside itself. */
export const googleSlidesSites = {
  slides: settings.googleSlidesSite || `${localSites}/slides/`,
  /** A presentation about publishing presentations. */
  guide: settings.googleSlidesGuide || `${localSites}/slides/guide`,
  /** The app on a computer, where presentations are at hand. */
  webApp: settings.webAppUrl || localOrigin,
};
