import { DASHBOARD_URL, PREVIEW_SITE_URL } from '@/core/environment/environment';
import { chosenLanguageQuery } from '@/core/texts/preferredLanguage';

type Id = number | string | null;

const query = (token: string, withTime = true) =>
  `?token=${encodeURIComponent(token)}${withTime ? `&rnd=${Date.now()}` : ''}&isPreview=1${chosenLanguageQuery()}`;

/** A page as learners see it. Each call gives a new address, which loads afresh. */
export const getPreviewAddress = (
  kind: 'vesks' | 'playlists' | 'quiz',
  shareId: Id,
  token: string,
) => `${PREVIEW_SITE_URL}/${kind}/${encodeURIComponent(String(shareId))}/${query(token)}`;

export const getVeskDashboardAddress = (id: Id, token: string) =>
  `${DASHBOARD_URL}/vesks/${encodeURIComponent(String(id))}/${query(token, false)}`;

export const getPlaylistDashboardAddress = (kind: 'playlists' | 'quizzes', id: Id, token: string) =>
  `${DASHBOARD_URL}/${kind}/${encodeURIComponent(String(id))}/${query(token)}`;

/**
 * Any page of the dashboard. Paths come from links and messages, and the address carries the token:
 * nothing when it would lead elsewhere.
 */
export function getDashboardAddress(path: unknown, token: string) {
  if (typeof path !== 'string' || !/^\/(?![/\\])[^?#\\]*$/.test(path)) return undefined;
  const address = DASHBOARD_URL + path;
  const site = new URL(`${DASHBOARD_URL}/`);
  const page = new URL(address);
  const isThere = page.origin === site.origin && page.pathname.startsWith(site.pathname);
  return isThere ? address + query(token) : undefined;
}

/** For events and records: nobody else may see the token. */
export function withoutToken(address: string) {
  const url = new URL(address);
  url.searchParams.delete('token');
  return url.href;
}
