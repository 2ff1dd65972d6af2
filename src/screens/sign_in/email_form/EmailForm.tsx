import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { continueButtonDataSet, FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { TextButton } from '@/screens/sign_in/form_parts/TextButton';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { useEmailForm } from './useEmailForm';

const emailButtonDataSet = { cy: 'email-button' };

const passwordButtonDataset = { cy: 'password-button' };

/** Signs in or up with e-mail and password, as the current flow says. */
export const EmailForm = memo(function EmailForm() {
  const { t } = useTranslation();
  const form = useEmailForm();

  return (
    <Form style={formStyles.form}>
      <FormTextInput
        value={form.email}
        onChangeText={form.changeEmail}
        onEnterPress={form.submit}
        label={t('authForm.email')}
        error={form.emailError}
        keyboardType="email-address"
        autoComplete="email"
        dataSet={emailButtonDataSet}
        style={formStyles.field}
      />
      <FormTextInput
        password
        value={form.password}
        onChangeText={form.changePassword}
        onEnterPress={form.submit}
        label={t('authForm.password')}
        hint={form.isSignIn ? undefined : t('authForm.forgotPasswordForm.typeNewPassword')}
        error={form.passwordError}
        autoComplete={form.isSignIn ? 'current-password' : 'new-password'}
        dataSet={passwordButtonDataset}
        style={formStyles.field}
      />
      <FormButton
        onPress={form.submit}
        isLoading={form.isLoading}
        dataSet={continueButtonDataSet}
      />
      {form.isSignIn && (
        <TextButton title={t('authForm.forgotPassword')} onPress={form.openForgotPassword} />
      )}
    </Form>
  );
});
