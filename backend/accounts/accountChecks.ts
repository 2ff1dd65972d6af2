import { getIsEmailValid } from '@/data/accounts/auth_form/getIsEmailValid';
import type { Store } from '../store/Store';
import type { StoredUser } from './accountRecords';
import { nameOf } from '../server/input';

const digitsOf = (phone: string) => phone.replace(/\D/g, '');

/** With its country code: 8 to 15 digits. */
export const isPhone = (phone: string) => /^\d{8,15}$/.test(digitsOf(phone));

const isSame = (one: string | null | undefined, other: string) =>
  Boolean(other.trim()) && one?.toLowerCase() === other.trim().toLowerCase();

/** The address that this account has proved, which need not be the one in the profile. */
export function provenEmailOf({ id, email }: Pick<StoredUser, 'id' | 'email'>, store: Store) {
  const { isVerified, earlierEmail } = store.credentials.get(id) ?? {};
  if (earlierEmail !== undefined) return earlierEmail;
  return isVerified ? email : null;
}

/** Who has proved this address, else who names it in the profile. */
export const findByEmail = (email: string, store: Store) =>
  store.users.find(user => isSame(provenEmailOf(user, store), email)) ??
  store.users.find(user => isSame(user.email, email));

export const isProvenEmail = (user: Readonly<StoredUser>, email: string, store: Store) =>
  isSame(provenEmailOf(user, store), email);

/** A new address in a profile counts once a code sent there was entered. */
export function changeProfile(user: Readonly<StoredUser>, profile: Profile, store: Store) {
  const proven = provenEmailOf(user, store);
  if (profile.email !== undefined && store.credentials.get(user.id)?.isVerified) {
    const earlierEmail = isSame(proven, profile.email) ? undefined : proven;
    store.credentials.change(user.id, { earlierEmail });
  }
  store.users.change(user.id, profile);
}

/** Takes an address from a profile that never proved it, for its owner. */
export function releaseEmail({ id }: Pick<StoredUser, 'id'>, store: Store) {
  const { earlierEmail = null } = store.credentials.get(id) ?? {};
  store.users.change(id, { email: earlierEmail });
  store.credentials.change(id, { earlierEmail: undefined });
}

export const findByPhone = (phone: string, store: Store) => {
  const wanted = digitsOf(phone);
  return wanted ? store.users.find(user => digitsOf(user.phone) === wanted) : undefined;
};

const PROFILE_FIELDS = ['email', 'phone', 'first_name', 'last_name', 'profile_image'] as const;
type Profile = Partial<Record<(typeof PROFILE_FIELDS)[number], string>>;

/** The fields of a profile that were sent with a value. */
export function profileOf(body: Record<string, unknown>): Profile {
  const given = PROFILE_FIELDS.flatMap(name => {
    const value = body[name];
    return typeof value === 'string' && value.trim() ? [[name, nameOf(value, name)]] : [];
  });
  return Object.fromEntries(given) as Profile;
}

/** What is wrong with a profile, as the app knows it. */
export function profileErrors({ email, phone }: Profile, user: number, store: Store) {
  const codes: string[] = [];
  if (email !== undefined) {
    const holder = findByEmail(email, store);
    if (!getIsEmailValid(email)) codes.push('bad_email');
    else if (holder && holder.id !== user) codes.push('email_conflict');
  }
  if (phone !== undefined) {
    const holder = findByPhone(phone, store);
    if (!isPhone(phone)) codes.push('bad_phone');
    else if (holder && holder.id !== user) codes.push('phone_conflict');
  }
  return codes;
}
