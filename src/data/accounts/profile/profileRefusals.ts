import type { TextKey } from '@/core/texts/textKey';

/** What the server says of a field, with the keys of the texts for it. */
export const emailRefusals = {
  email_conflict: 'authForm.emailTaken',
  bad_email: 'authForm.emailIsNotValid',
} as const;
export const phoneRefusals = {
  phone_conflict: 'authForm.phoneTaken',
  bad_phone: 'authForm.phoneNumberForm.phoneNotValid',
} as const;

/** The key of the first refusal that the server gave, else that of the field's own error. */
export const findRefusal = (refusals: Record<string, TextKey>, codes: string[], own?: TextKey) =>
  Object.entries(refusals).find(([code]) => codes.includes(code))?.[1] ?? own;
