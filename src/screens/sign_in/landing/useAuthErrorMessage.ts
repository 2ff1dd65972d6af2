import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import {
  errorCodesSelector,
  isAuthErrorSelector,
  isSsoErrorSelector,
} from '@/data/accounts/auth/authSelectors';

/** What to say of the last refused sign-in or sign-up; "" when there is none. */
export function useAuthErrorMessage() {
  const { t } = useTranslation();
  const isAuthError = useSelector(isAuthErrorSelector);
  const isSsoError = useSelector(isSsoErrorSelector);
  const codes = useSelector(errorCodesSelector);

  if (!isAuthError && !isSsoError) return '';
  if (isSsoError || !codes) return t('common.somethingWentWrong');
  if (codes.includes('3')) return t('authentication.landing.emailAlreadyTaken');
  if (codes.includes('4')) return t('authForm.forgotPasswordForm.resetPassTooCommon');
  return t('authentication.landing.wrongEmailOrPassword');
}
