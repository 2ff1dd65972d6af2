import { demoPasswordHash } from '../accounts/passwords';
import { newMembership, newOrganization, newUser } from '../accounts/userView';
import { avatarAddress, logoAddress } from '../drawings/drawingRoutes';
import type { Backend } from '../server/Backend';
import { demoOrganizations, demoUsers } from './demoIds';

/** One creator in one organization, no content. */
export function fillEmptyAccounts({ store }: Backend) {
  const organization = demoOrganizations.quillfern;
  const logo = logoAddress('quillfern');
  store.organizations.put(organization, {
    ...newOrganization,
    id: organization,
    name: 'Quillfern Outdoor Supply',
    lead_name: 'Ana Oldenfell',
    brand_icon: logo,
    brand_share: logo,
  });
  store.users.put(demoUsers.ana, {
    ...newUser,
    id: demoUsers.ana,
    email: 'ana@acme.test',
    first_name: 'Ana',
    last_name: 'Oldenfell',
    profile_image: avatarAddress('ana', 'long'),
    memberships: [
      {
        ...newMembership,
        organization,
        user_organization_id: store.newId('memberships'),
        is_creator: true,
        is_default: true,
        is_owner: true,
        content_admin: true,
      },
    ],
  });
  const password = demoPasswordHash();
  store.credentials.put(demoUsers.ana, { password, isVerified: true, hasSignedIn: true });
}
