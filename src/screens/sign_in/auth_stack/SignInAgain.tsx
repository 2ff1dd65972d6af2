import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import {
  isSessionExpiredSelector,
  isSsoInProgressSelector,
  userSelector,
} from '@/data/accounts/auth/authSelectors';
import { logout } from '@/data/accounts/auth/authSlice';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { currentFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import {
  resetAuthForm,
  setCurrentFlow,
  setCurrentForm,
  setEmail,
  setPhone,
} from '@/data/accounts/auth_form/authFormSlice';
import { cameByPhone } from '@/data/accounts/session/trackSignIn';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { TextButton } from '@/screens/sign_in/form_parts/TextButton';
import { BackButton } from '@/ui/headers/BackButton';
import { CurrentForm } from './CurrentForm';
import { FormDialog } from './FormDialog';
import { SsoLoader } from './SsoLoader';
import { BACK_TO } from './useAuthBack';

/** Asks over the screen for a new sign-in; what was being done there waits behind it. */
export function SignInAgain() {
  const { t } = useTranslation();
  const isExpired = useSelector(isSessionExpiredSelector);
  return (
    <FormDialog isVisible={isExpired} title={t('authForm.signInAgain.title')}>
      <Forms />
    </FormDialog>
  );
}

function Forms() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { email, phone } = useSelector(userSelector) ?? {};
  const isByPhone = useLoaded('way', cameByPhone)?.value || !email;
  const currentForm = useSelector(currentFormSelector);
  const isSsoInProgress = useSelector(isSsoInProgressSelector);

  useEffect(() => {
    dispatch(setCurrentFlow(EAuthFlowType.SIGN_IN));
    dispatch(setCurrentForm(isByPhone ? EAuthFormType.PHONE_NUMBER : EAuthFormType.AUTH));
    dispatch(setEmail(email ?? ''));
    dispatch(setPhone(phone ?? ''));
    return () => void dispatch(resetAuthForm());
  }, [dispatch, isByPhone, email, phone]);

  if (isSsoInProgress) return <SsoLoader />;
  const before = BACK_TO[currentForm];
  return (
    <>
      {before && <BackButton onPress={() => dispatch(setCurrentForm(before))} />}
      <CurrentForm />
      <TextButton title={t('drawerNavigator.logout')} onPress={() => dispatch(logout())} />
    </>
  );
}
