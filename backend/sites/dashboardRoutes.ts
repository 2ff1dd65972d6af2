import { getDefaultOrganization } from '@/accounts/auth/defaultOrganization';
import { userOfToken } from '../accounts/sessions';
import { asUserRecord } from '../accounts/userView';
import { asVeskRecord } from '../content/veskView';
import type { RegisterRoutes } from '../server/Backend';
import { queryOf } from '../server/input';
import { escapeHtml, sitePage } from './sitePage';

const SHOWN = 5;

/** The statistics site: the first page, signed in by the token that the app adds. */
export const dashboardRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/dashboard/', async (request, reply) => {
    const stored = userOfToken(queryOf(request).token, store);
    const user = stored && asUserRecord(stored, store);
    const organization = user && getDefaultOrganization(user.organizations);
    reply
      .type('text/html; charset=utf-8')
      .header('referrer-policy', 'no-referrer')
      .header('cache-control', 'no-store');
    if (!user || !organization) {
      return sitePage('Dashboard', '<main><h1>Dashboard</h1><p>Sign in to see it.</p></main>');
    }
    const vesks = store.vesks
      .all()
      .filter(vesk => vesk.organization === organization.id)
      .map(vesk => asVeskRecord(vesk, store))
      .sort((one, other) => other.watched - one.watched);
    const rows = vesks
      .slice(0, SHOWN)
      .map(({ subject, watched }) => `<p>${escapeHtml(subject)}<br><b>${watched}</b> views</p>`);
    return sitePage(
      `Dashboard of ${organization.name}`,
      `<main><h1>${escapeHtml(organization.name)}</h1>
      <p>${escapeHtml(user.full_name)}, your organization has ${vesks.length} vesks. Watched most:</p>
      ${rows.join('')}</main>`,
    );
  });
};
