import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Form } from '@/accounts/form_parts/Form';
import { FormHeader } from '@/accounts/form_parts/FormHeader';
import { PhoneNumberInput } from '@/accounts/phone_input/PhoneNumberInput';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { useUserInfoForm } from './useUserInfoForm';

/** Asks a new user for what the profile lacks; the app opens after it. */
export function UserInfoForm() {
  const { t } = useTranslation();
  const form = useUserInfoForm();

  return (
    <Form style={styles.form}>
      <FormHeader
        title={t('authForm.userInfoForm.title')}
        description={t('authForm.userInfoForm.description')}
      />
      {!form.had.names && (
        <>
          <FormTextInput
            value={form.firstName}
            onChangeText={form.changeFirstName}
            onEnterPress={form.submit}
            label={t('authForm.userInfoForm.firstName')}
            autoComplete="given-name"
            textContentType="givenName"
            autoCapitalize="words"
            style={styles.wide}
          />
          <FormTextInput
            value={form.lastName}
            onChangeText={form.changeLastName}
            onEnterPress={form.submit}
            label={t('authForm.userInfoForm.lastName')}
            autoComplete="family-name"
            textContentType="familyName"
            autoCapitalize="words"
            style={styles.wide}
          />
        </>
      )}
      {!form.had.email && (
        <FormTextInput
          value={form.email}
          onChangeText={form.changeEmail}
          onEnterPress={form.submit}
          label={t('authForm.userInfoForm.email')}
          error={form.emailError}
          keyboardType="email-address"
          autoComplete="email"
          style={styles.wide}
        />
      )}
      {!form.had.phone && (
        <PhoneNumberInput
          isEditMode
          phoneNumber={form.phone}
          onPhoneNumberChange={form.changePhone}
          onValidationChange={form.setIsPhoneValid}
          onEnterPress={form.submit}
          label={t('authForm.userInfoForm.phoneNumber')}
          error={form.phoneError}
          style={styles.wide}
        />
      )}
      <GenericButton
        content={t('common.continue')}
        onPress={form.submit}
        isLoading={form.isLoading}
        disabled={form.isIncomplete}
        style={styles.button}
      />
    </Form>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  wide: { width: '100%' },
  button: { width: '100%', height: 48 },
});
