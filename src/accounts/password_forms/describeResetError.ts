import type { TFunction } from 'i18next';
import { translatePasswordMessage } from '@/accounts/form_parts/translatePasswordMessage';

const refusals: Record<string, string> = {
  'auth.reset_pass_expired': 'authForm.forgotPasswordForm.resetPassExpired',
  'auth.reset_pass_too_common': 'authForm.forgotPasswordForm.resetPassTooCommon',
};

/** What stands under the new password: a refusal of the server, or the rule that it breaks. */
export function describeResetError(error: string | null, t: TFunction) {
  if (!error) return undefined;
  if (Object.hasOwn(refusals, error)) return t(refusals[error]);
  const rule = translatePasswordMessage(error, t);
  return rule === error ? t('common.somethingWentWrong') : rule;
}
