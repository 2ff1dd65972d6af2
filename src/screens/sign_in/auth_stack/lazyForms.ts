import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

/** The forms behind the landing: no part of what a visitor has to wait for. */
export const lazyForms = {
  [EAuthFormType.AUTH]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/landing/AuthForm')).AuthForm;
  }),
  [EAuthFormType.ACCESS_CODE]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/AccessCodeForm')).AccessCodeForm;
  }),
  [EAuthFormType.PHONE_NUMBER]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/code_forms/PhoneNumberAuth')).PhoneNumberAuth;
  }),
  [EAuthFormType.ENTER_CODE_PHONE]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/code_forms/EnterCodeForm')).EnterPhoneCode;
  }),
  [EAuthFormType.ENTER_CODE_EMAIL]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/code_forms/EnterCodeForm')).EnterEmailCode;
  }),
  [EAuthFormType.FORGOT_PASSWORD_EMAIL]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/password_forms/EnterEmail')).EnterEmail;
  }),
  [EAuthFormType.FORGOT_PASSWORD_INFO]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/password_forms/ResetInfo')).ResetInfo;
  }),
  [EAuthFormType.FORGOT_PASSWORD_RESET]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/password_forms/ResetPassword')).ResetPassword;
  }),
  [EAuthFormType.USER_INFO]: lazyScreen(async () => {
    return (await import('@/screens/sign_in/UserInfoForm')).UserInfoForm;
  }),
};

/** Once the landing is there, so that the next form opens at once. */
const WAIT = 1000;

export function preloadForms() {
  const timer = setTimeout(() => Object.values(lazyForms).forEach(form => form.preload()), WAIT);
  return () => clearTimeout(timer);
}
