import { getIsEmailValid } from '@/data/accounts/auth_form/getIsEmailValid';
import type { UserRecord } from '@/data/accounts/userRecords';

export interface ProfileTexts {
  email: string;
  firstName: string;
  lastName: string;
  /** Empty: none is known. */
  phone: string;
}

/** What an empty phone field shows. */
const DEFAULT_DIAL_CODE = '+1';
/** A shorter text is no more than a dial code. */
const SHORTEST_NUMBER = 5;
const SHORTEST_VALID_NUMBER = 6;

/** Contact details belong to a user with both names. */
export const hasFullName = (user: UserRecord | null) => Boolean(user?.first_name && user.last_name);

export const isPhoneGiven = (phone: string) => phone.length >= SHORTEST_NUMBER;

export function getStoredTexts(user: UserRecord | null): ProfileTexts {
  const phone = user?.phone ?? '';
  return {
    email: user?.email ?? '',
    firstName: user?.first_name ?? '',
    lastName: user?.last_name ?? '',
    phone: hasFullName(user) && isPhoneGiven(phone) ? phone : '',
  };
}

/** The phone field writes a number in its own way, and a dial code where there is none. */
export function isProfileChanged(typed: ProfileTexts, stored: ProfileTexts) {
  const digitsOf = ({ phone }: ProfileTexts) =>
    isPhoneGiven(phone) ? phone.replace(/\D/g, '') : '';
  const textsOf = (texts: ProfileTexts) =>
    [texts.firstName, texts.lastName, texts.email, digitsOf(texts)].join('\n');
  return textsOf(typed) !== textsOf(stored);
}

/** As typed: blanks around an address make it invalid. */
export const isEmailAccepted = (email: string) => email === email.trim() && getIsEmailValid(email);

/** `dialCode` is what the phone field begins with here. */
export function isProfileValid(
  { email, firstName, lastName, phone }: ProfileTexts,
  { withContact, dialCode }: { withContact: boolean; dialCode?: string },
) {
  if (!firstName || !lastName) return false;
  if (!withContact) return true;
  const isNoNumber = ['', DEFAULT_DIAL_CODE, dialCode].includes(phone);
  return (isNoNumber || phone.length >= SHORTEST_VALID_NUMBER) && isEmailAccepted(email);
}
