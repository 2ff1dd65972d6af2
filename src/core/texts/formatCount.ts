import { i18n } from './i18n';

/**
 * "12,480", as the app's language writes it. Small numbers don't ask the browser, whose first answer takes as
 * long as opening a screen.
 */
export const formatCount = (count: number) =>
  count < 1000 ? String(count) : count.toLocaleString(i18n.language || 'en');
