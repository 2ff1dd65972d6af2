import { inBrowser } from '@/platform/os';

/**
 * The address if it is one of the web, else an empty text: a page may not be a script or a file of
 * the device. In a browser a path of the app's own site counts too.
 */
export function webAddress(url: string | undefined): string {
  if (!url) return '';
  const isWebAddress = /^https?:\/\//i.test(url) || (inBrowser && /^\/(?!\/)/.test(url));
  return isWebAddress ? url : '';
}
