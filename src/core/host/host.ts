import type { Action } from '@reduxjs/toolkit';
import type { OrganizationRecord, UserRecord } from '@/data/accounts/userRecords';
import type { RootState } from '@/root/store/rootReducer';

/** Who is signed in, and where. */
export interface Identity {
  user: UserRecord | null;
  /** Empty while the user has none. */
  organization: Partial<OrganizationRecord>;
  /** As stored: 0 until an organization is known. */
  activeOrganizationId: number;
  leadName: string;
  organizationCreatedAt?: string;
}

/** What core needs of the folders above it; the root hands it over when the app starts. */
export interface CoreHost {
  getState(): object;
  dispatch(action: Action): void;
  getIdentity(): Identity;
}

let host: CoreHost | undefined;

export function connectCore(to: CoreHost) {
  host = to;
}

export function coreHost() {
  if (!host) throw new Error('Core is used before the root has connected it.');
  return host as { getState(): RootState } & CoreHost;
}

export const getIdentity = () => coreHost().getIdentity();
