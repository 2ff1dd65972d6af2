import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { isForgotEmailInProgressSelector } from '@/data/accounts/auth/authSelectors';
import { passwordRecovery, resetAuthErrors } from '@/data/accounts/auth/authSlice';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { emailFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setCurrentForm, setEmail } from '@/data/accounts/auth_form/authFormSlice';
import { getIsEmailValid } from '@/data/accounts/auth_form/getIsEmailValid';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormFailure } from '@/screens/sign_in/form_parts/AuthError';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { log } from '@/core/activity/appActivitySlice';
import { FormTextInput } from '@/ui/form/FormTextInput';

const destination = EAuthFormType.FORGOT_PASSWORD_INFO;

/** Has the link to a new password mailed. */
export function EnterEmail() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const email = useSelector(emailFormSelector);
  const isLoading = useSelector(isForgotEmailInProgressSelector);
  const [error, setError] = useState<string>();

  const change = (text: string) => {
    dispatch(setEmail(text));
    setError(undefined);
    dispatch(resetAuthErrors());
  };

  const openInfo = () => {
    dispatch(log({ event: 'EnterEmail.navigateTo', data: { destination } }));
    dispatch(setCurrentForm(destination));
  };

  const submit = () => {
    if (isLoading) return;
    if (getIsEmailValid(email)) dispatch(passwordRecovery({ email, callback: openInfo }));
    else setError(t('authForm.emailIsNotValid'));
  };

  return (
    <Form style={formStyles.form}>
      <FormHeader
        title={t('authForm.forgotPassword')}
        description={t('authForm.forgotPasswordForm.typeEmail')}
      />
      <View>
        <FormFailure />
        <FormTextInput
          value={email}
          onChangeText={change}
          onEnterPress={submit}
          label={t('authForm.forgotPasswordForm.emailInputLabel')}
          error={error}
          keyboardType="email-address"
          autoComplete="email"
          style={formStyles.field}
        />
      </View>
      <FormButton onPress={submit} isLoading={isLoading} />
    </Form>
  );
}
