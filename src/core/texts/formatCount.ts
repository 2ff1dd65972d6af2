import { i18n } from './i18n';

/** "12,480", as the app's language writes it. */
export const formatCount = (count: number) => count.toLocaleString(i18n.language || 'en');
