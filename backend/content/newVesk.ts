import { firstSettings } from '@/data/content/open_vesk/createVeskState';
import { EShareMode } from '@/data/content/records/shareMode';
import type { StoredUser } from '../accounts/accountRecords';
import { requireCreator } from '../accounts/rights';
import { fullName } from '../accounts/userView';
import type { Store } from '../store/Store';
import { noCounts } from './counters';
import type { StoredVesk } from './contentRecords';

/** Logos lie on the static-files host, and records name them by their path there. */
export function logoPathOf(organization: number, store: Store) {
  const logo = store.organizations.get(organization)?.brand_icon;
  return logo ? new URL(logo).pathname.slice(1) : '';
}

export const sharingModeOf = (organization: number, store: Store) =>
  store.organizations.get(organization)?.default_sharing_mode ?? EShareMode.ANYONE;

/** Field values of a vesk that was just made, for an owner or for nobody. */
export function blankVesk(
  id: number,
  organization: number,
  owner: Readonly<StoredUser> | undefined,
  store: Store,
): StoredVesk {
  return {
    id,
    subject: '',
    description: '',
    organization,
    owner: owner?.id ?? null,
    owner_name: owner ? fullName(owner) : '',
    created_at: new Date().toISOString(),
    cover: null,
    cover_url: null,
    linked_cover_url: null,
    icon: null,
    icon_url: '',
    ...firstSettings,
    sharing_mode: sharingModeOf(organization, store),
    vesk_sections: [],
    ...noCounts,
    branding: { logo_url: logoPathOf(organization, store) },
    vesk_preview: store.newId('shares'),
  };
}

export function newVesk(organization: number, owner: Readonly<StoredUser>, store: Store) {
  requireCreator(owner, organization);
  return blankVesk(store.newId('vesks'), organization, owner, store);
}
