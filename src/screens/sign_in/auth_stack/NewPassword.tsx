import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import {
  currentFormSelector,
  recoveryTokenSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import { resetAuthForm } from '@/data/accounts/auth_form/authFormSlice';
import { TextButton } from '@/screens/sign_in/form_parts/TextButton';
import { FormDialog } from './FormDialog';
import { lazyForms } from './lazyForms';

const RESET = EAuthFormType.FORGOT_PASSWORD_RESET;
const ResetPassword = lazyForms[RESET];

/** The form of a mailed link for somebody who is signed in. */
export function NewPassword() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasToken = useSelector(recoveryTokenSelector) !== null;
  const isOpen = useSelector(currentFormSelector) === RESET;
  const close = () => dispatch(resetAuthForm());

  return (
    <FormDialog
      isVisible={hasToken && isOpen}
      title={t('authForm.forgotPasswordForm.resetPassword')}
      onClose={close}
    >
      <ResetPassword />
      <TextButton title={t('common.cancel')} onPress={close} />
    </FormDialog>
  );
}
