import { useTranslation } from 'react-i18next';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { PhoneNumberInput } from '@/shared/phone_input/PhoneNumberInput';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { useUserInfoForm } from './useUserInfoForm';

/** Asks a new user for what the profile lacks; the app opens after it. */
export function UserInfoForm() {
  const { t } = useTranslation();
  const form = useUserInfoForm();

  return (
    <Form style={formStyles.form}>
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
            style={formStyles.field}
          />
          <FormTextInput
            value={form.lastName}
            onChangeText={form.changeLastName}
            onEnterPress={form.submit}
            label={t('authForm.userInfoForm.lastName')}
            autoComplete="family-name"
            textContentType="familyName"
            autoCapitalize="words"
            style={formStyles.field}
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
          style={formStyles.field}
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
          style={formStyles.field}
        />
      )}
      <FormButton onPress={form.submit} isLoading={form.isLoading} disabled={form.isIncomplete} />
    </Form>
  );
}
