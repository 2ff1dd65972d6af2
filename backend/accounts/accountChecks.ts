import { getIsEmailValid } from '@/data/accounts/auth_form/getIsEmailValid';
import type { Store } from '../store/Store';

const digitsOf = (phone: string) => phone.replace(/\D/g, '');

/** With its country code: 8 to 15 digits. */
export const isPhone = (phone: string) => /^\d{8,15}$/.test(digitsOf(phone));

export const findByEmail = (email: string, store: Store) => {
  const wanted = email.trim().toLowerCase();
  return wanted ? store.users.find(user => user.email?.toLowerCase() === wanted) : undefined;
};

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
    return typeof value === 'string' && value.trim() ? [[name, value.trim()]] : [];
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
