import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  authInProgressSelector,
  errorCodesSelector,
  isPhoneMissingSelector,
  isSessionExpiredSelector,
} from '@/data/accounts/auth/authSelectors';
import { Agreement } from '@/screens/sign_in/form_parts/Agreement';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormFailure } from '@/screens/sign_in/form_parts/FormFailure';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { PhoneNumberInput } from '@/shared/phone_input/PhoneNumberInput';
import { log } from '@/core/activity/appActivitySlice';
import { Checkbox } from './Checkbox';

interface Props {
  phone: string;
  onPhoneChange: (phone: string) => void;
  isSignup: boolean;
  onContinue: () => void;
}

/** Asks for the number that a code will be sent to. */
export function PhoneNumberForm({ phone, onPhoneChange, isSignup, onContinue }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isLoading = useSelector(authInProgressSelector);
  const errorCodes = useSelector(errorCodesSelector);
  const isPhoneMissing = useSelector(isPhoneMissingSelector);
  // On its way out it keeps its words.
  const [isExpired] = useState(useSelector(isSessionExpiredSelector));
  const [isRefused, setIsRefused] = useState(false);
  const [isValid, setIsValid] = useState(true);
  const [agreesToSms, setAgreesToSms] = useState(false);

  const getError = () => {
    if (isRefused) return t('authForm.phoneNumberForm.phoneNotValid');
    if (errorCodes.includes('1')) return t('authentication.landing.errorUserTaken');
    if (errorCodes.includes('2')) return t('authentication.landing.errorInvalidNumber');
    return isPhoneMissing ? t('authentication.landing.phoneNumberNotExists') : undefined;
  };

  const change = (text: string) => {
    setIsRefused(false);
    onPhoneChange(text);
  };

  const submit = () => {
    if (isLoading) return;
    dispatch(
      log({ event: 'PhoneNumberForm.handleContinue', data: { errorCodes, phone, isValid } }),
    );
    if (isValid) onContinue();
    else setIsRefused(true);
  };

  const description = t('authForm.phoneNumberForm.description');
  return (
    <Form style={formStyles.form}>
      <FormHeader
        title={t(isExpired ? 'authForm.signInAgain.title' : 'authForm.phoneNumberForm.title')}
        description={
          isExpired ? `${t('authForm.signInAgain.subtitle')}\n${description}` : description
        }
      />
      <View>
        <FormFailure />
        <PhoneNumberInput
          isEditMode
          phoneNumber={phone}
          onPhoneNumberChange={change}
          onValidationChange={setIsValid}
          onEnterPress={submit}
          label={t('authForm.phoneNumberForm.phoneNumber')}
          error={getError()}
          style={formStyles.field}
        />
      </View>
      {isSignup && (
        <Checkbox
          isChecked={agreesToSms}
          onChange={setAgreesToSms}
          label={t('authForm.phoneNumberForm.agreementToReceiveSms')}
        />
      )}
      <FormButton onPress={submit} isLoading={isLoading} />
      <Agreement />
    </Form>
  );
}
