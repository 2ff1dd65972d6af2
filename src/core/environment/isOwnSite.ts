import { DASHBOARD_URL, PREVIEW_SITE_URL, SITE_URL } from './environment';

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** Whether a page is one of the learners' or the dashboard's. */
export const isOwnSite = (address = '') =>
  [DASHBOARD_URL, PREVIEW_SITE_URL, SITE_URL].some(site => originOf(site) === originOf(address));
