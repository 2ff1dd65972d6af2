import { findSignedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, queryOf, textOf } from '../server/input';
import { localAddress } from '../server/localAddress';
import { Refusal } from '../server/Refusal';

/** What a device asks about itself or tells about itself. */
export const deviceRoutes: RegisterRoutes = (app, { store }) => {
  // The device belongs to whoever registered it last, after a logout to nobody.
  app.post<{ Params: { os: string } }>('/api/push-notifications/register/:os/', async request => {
    const { os } = request.params;
    if (os !== 'ios' && os !== 'android') throw new Refusal(404, `There is no push for "${os}".`);
    const id = textOf(bodyOf(request).registration_id, 'registration_id');
    store.devices.put(id, { os, user: findSignedInUser(request, store)?.id ?? null });
    return {};
  });

  app.get('/v2/info', async () => ({
    data: { location: { country: { alpha2: 'US', calling_codes: ['+1'] } } },
  }));

  // What the app stores know of the published version; the app then compares it with its own.
  app.get('/stores/lookup', async request => {
    const store = queryOf(request).os === 'ios' ? 'apple' : 'google';
    return { latestVersion: '1.0.0', storeUrl: localAddress(`/stores/${store}`) };
  });
};
