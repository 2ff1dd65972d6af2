import type { TFunction } from 'i18next';
import { isValidPasswordMessage } from '@/data/accounts/auth_form/isValidPasswordMessage';
import { translatePasswordMessage } from '@/screens/sign_in/form_parts/translatePasswordMessage';

const refusals: Record<string, string> = {
  'auth.reset_pass_expired': 'authForm.forgotPasswordForm.resetPassExpired',
  'auth.reset_pass_too_common': 'authForm.forgotPasswordForm.resetPassTooCommon',
};

/** What stands under the new password: the rule that it breaks, or a refusal of the server. */
export function describeResetError(error: string | null, password: string, t: TFunction) {
  if (!error) return undefined;
  if (error === isValidPasswordMessage(password)) return translatePasswordMessage(error, t);
  return t(Object.hasOwn(refusals, error) ? refusals[error] : 'common.somethingWentWrong');
}
