import type { TFunction } from 'i18next';
import type { TextKey } from '@/core/texts/textKey';

const keys: Record<string, TextKey> = {
  "Password shouldn't be empty": 'authForm.passwordRules.empty',
  'Password must contain at least 8 characters': 'authForm.passwordRules.short',
  'Password must contain number': 'authForm.passwordRules.number',
  'Password must contain uppercase letter': 'authForm.passwordRules.capital',
};

/** The password rule answers in English. */
export const translatePasswordMessage = (message: string, t: TFunction) =>
  Object.hasOwn(keys, message) ? t(keys[message]) : message;
