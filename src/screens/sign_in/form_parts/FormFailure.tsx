import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { failureText } from '@/core/errors/failureOf';
import { authFailureSelector } from '@/data/accounts/auth/authSelectors';
import { AuthError } from './AuthError';

/** Why the last attempt came to nothing, when it wasn't for what was typed. */
export function FormFailure() {
  const { t } = useTranslation();
  const failure = useSelector(authFailureSelector);
  return (
    <AuthError isVisible={failure !== null}>
      {failure && `${t('networkErrorToast.title')}. ${t(failureText(failure))}`}
    </AuthError>
  );
}
