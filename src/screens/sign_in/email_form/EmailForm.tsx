import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { continueButtonDataSet, FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { TextButton } from '@/screens/sign_in/form_parts/TextButton';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { authInProgressSelector } from '@/data/accounts/auth/authSelectors';
import { login, resetAuthErrors, signupWithEmail } from '@/data/accounts/auth/authSlice';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import {
  currentFlowSelector,
  emailFormSelector,
  passwordFormSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import { setCurrentForm, setEmail, setPassword } from '@/data/accounts/auth_form/authFormSlice';
import { getIsEmailValid } from '@/data/accounts/auth_form/getIsEmailValid';
import { isValidPasswordMessage } from '@/data/accounts/auth_form/isValidPasswordMessage';
import { translatePasswordMessage } from '@/screens/sign_in/form_parts/translatePasswordMessage';
import { log } from '@/core/activity/appActivitySlice';
import { createUuid } from '@/platform/random/createUuid';

const emailButtonDataSet = { cy: 'email-button' };

const passwordButtonDataset = { cy: 'password-button' };

/** Signs in or up with e-mail and password, as the current flow says. */
export const EmailForm = memo(function EmailForm() {
  // The values live in the store: they are still there when the user comes back to the form.
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const email = useSelector(emailFormSelector);
  const password = useSelector(passwordFormSelector);
  const currentFlow = useSelector(currentFlowSelector);
  const isLoading = useSelector(authInProgressSelector);
  const [emailError, setEmailError] = useState<string>();
  const [passwordError, setPasswordError] = useState<string>();
  const isSignIn = currentFlow === EAuthFlowType.SIGN_IN;

  const changeEmail = (text: string) => {
    dispatch(setEmail(text));
    setEmailError(undefined);
    dispatch(resetAuthErrors());
  };

  const changePassword = (text: string) => {
    dispatch(setPassword(text));
    setPasswordError(undefined);
    dispatch(resetAuthErrors());
  };

  const navigateTo = (destination: EAuthFormType, processId?: string) => {
    const data = { destination, currentFlow, currentForm: AUTH };
    dispatch(log({ event: 'EmailForm.navigateTo', processId, data }));
    dispatch(setCurrentForm(destination));
  };

  const submit = () => {
    if (isLoading) return;
    const processId = createUuid();
    const isEmailValid = getIsEmailValid(email);
    const invalidPasswordMessage = isValidPasswordMessage(password);
    const flowAndForm = { currentFlow, currentForm: AUTH };
    const data = { ...flowAndForm, invalidPasswordMessage, isEmailValid };
    dispatch(log({ event: 'AuthForm.handleContinuePress', processId, data }));

    // Whoever signs in may have an older password than the rule.
    const isPasswordRefused = !isSignIn && invalidPasswordMessage !== '';
    if (isPasswordRefused) setPasswordError(translatePasswordMessage(invalidPasswordMessage, t));
    if (!isEmailValid) setEmailError(t('authForm.emailIsNotValid'));
    if (isPasswordRefused || !isEmailValid) return;

    const username = email.trim();
    const onOtp = (id?: string) => navigateTo(ENTER_CODE_EMAIL, id);
    if (isSignIn) {
      const sent = { ...flowAndForm, username };
      dispatch(log({ event: 'EmailForm.handleEmailSignInSubmit', processId, data: sent }));
      dispatch(login({ username, password, processId, onOtp }));
    } else {
      const sent = { ...flowAndForm, email: username, creator: false };
      dispatch(log({ event: 'EmailForm.handleEmailSignUpSubmit', processId, data: sent }));
      const account = { email: username, organizations: [], password, creator: false };
      dispatch(signupWithEmail({ ...account, processId, onOtp }));
    }
  };

  return (
    <Form style={formStyles.form}>
      <FormTextInput
        value={email}
        onChangeText={changeEmail}
        onEnterPress={submit}
        label={t('authForm.email')}
        error={emailError}
        keyboardType="email-address"
        autoComplete="email"
        dataSet={emailButtonDataSet}
        style={formStyles.field}
      />
      <FormTextInput
        password
        value={password}
        onChangeText={changePassword}
        onEnterPress={submit}
        label={t('authForm.password')}
        hint={isSignIn ? undefined : t('authForm.forgotPasswordForm.typeNewPassword')}
        error={passwordError}
        autoComplete={isSignIn ? 'current-password' : 'new-password'}
        dataSet={passwordButtonDataset}
        style={formStyles.field}
      />
      <FormButton onPress={submit} isLoading={isLoading} dataSet={continueButtonDataSet} />
      {isSignIn && (
        <TextButton
          title={t('authForm.forgotPassword')}
          onPress={() => navigateTo(FORGOT_PASSWORD_EMAIL)}
        />
      )}
    </Form>
  );
});

const { AUTH, ENTER_CODE_EMAIL, FORGOT_PASSWORD_EMAIL } = EAuthFormType;
