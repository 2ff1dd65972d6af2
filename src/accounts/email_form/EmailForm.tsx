import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { continueButtonDataSet } from '@/accounts/form_parts/continueButtonDataSet';
import { Form } from '@/accounts/form_parts/Form';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { emailButtonDataSet, passwordButtonDataset } from './emailFormDataSets';
import { useEmailForm } from './useEmailForm';

/** Signs in or up with e-mail and password, as the current flow says. */
export const EmailForm = memo(function EmailForm() {
  const { t } = useTranslation();
  const form = useEmailForm();

  return (
    <Form style={styles.form}>
      <FormTextInput
        value={form.email}
        onChangeText={form.changeEmail}
        onEnterPress={form.submit}
        label={t('authForm.email')}
        error={form.emailError}
        keyboardType="email-address"
        autoComplete="email"
        dataSet={emailButtonDataSet}
        style={styles.wide}
      />
      <FormTextInput
        password
        value={form.password}
        onChangeText={form.changePassword}
        onEnterPress={form.submit}
        label={t('authForm.password')}
        error={form.passwordError}
        autoComplete={form.isSignIn ? 'current-password' : 'new-password'}
        dataSet={passwordButtonDataset}
        style={styles.wide}
      />
      <GenericButton
        content={t('common.continue')}
        onPress={form.submit}
        isLoading={form.isLoading}
        dataSet={continueButtonDataSet}
        style={styles.button}
      />
      {form.isSignIn && (
        <Touchable hitSlop={8} onPress={form.openForgotPassword} style={styles.forgot}>
          <Text style={styles.forgotText}>{t('authForm.forgotPassword')}</Text>
        </Touchable>
      )}
    </Form>
  );
});

const styles = StyleSheet.create({
  form: { gap: 16 },
  wide: { width: '100%' },
  button: { width: '100%', height: 48 },
  forgot: { alignSelf: 'center', paddingVertical: 4 },
  forgotText: { color: colors.gray19, textDecorationLine: 'underline' },
});
