import { demoOrganizations } from '../../scenarios/demoIds';

export const EProvider = { microsoft: 'microsoft', google: 'google', apple: 'apple' } as const;
export type EProvider = (typeof EProvider)[keyof typeof EProvider];

/** Somebody as an identity provider knows them. */
export interface Identity {
  provider: EProvider;
  /** Stays the same for one person at one provider. */
  subject: string;
  /** Null: not shared. */
  email: string | null;
  first_name: string;
  last_name: string;
  /** Microsoft only. */
  tenant?: string;
}

/** Microsoft puts all personal accounts into this one. */
const PERSONAL_TENANT = '9188040d-6c67-4c5b-b112-36a304b66dad';
const WORK_TENANT = '5b1f6c9e-27d4-4f0a-8a53-0c9d2e7b1a64';

const WORK_DOMAIN = '@acme.test';

export const tenantOf = (email: string | null) =>
  email?.toLowerCase().endsWith(WORK_DOMAIN) ? WORK_TENANT : PERSONAL_TENANT;

/** Whoever signs in from a company's tenant belongs to its organization. */
export const organizationOfTenant = (tenant: string) =>
  tenant === WORK_TENANT ? demoOrganizations.quillfern : undefined;
