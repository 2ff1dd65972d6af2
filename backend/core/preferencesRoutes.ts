import type { UserOrgPreferences } from '@/core/activity/appActivityRecords';
import type { FastifyRequest } from 'fastify';
import { requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, queryOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';

/** Null: never chosen. */
const unset: UserOrgPreferences = {
  skip_create_vesk_flow_overview_screen: null,
  skip_create_playlist_flow_overview_screen: null,
  skip_edit_media_overview_modal: null,
};

/** Preferences belong to one user in one organization. */
export const preferencesRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/accounts/user/preferences/', async request => {
    return store.preferences.get(keyOf(request, store)) ?? unset;
  });

  app.patch('/api/accounts/user/preferences/', async request => {
    const key = keyOf(request, store);
    const changes = bodyOf(request);
    const preferences = { ...unset, ...store.preferences.get(key) };
    for (const name of Object.keys(unset) as (keyof UserOrgPreferences)[]) {
      const value = changes[name];
      if (value === undefined) continue;
      if (typeof value !== 'boolean' && value !== null) {
        throw new Refusal(400, `"${name}" has to be true, false or null.`);
      }
      preferences[name] = value;
    }
    return store.preferences.put(key, preferences);
  });
};

function keyOf(request: FastifyRequest, store: Store) {
  const user = signedInUser(request, store);
  const organization = wholeNumber(queryOf(request).organization, 'organization');
  requireMember(user, organization);
  return `${user.id}-${organization}`;
}
