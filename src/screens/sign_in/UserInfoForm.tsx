import { useTranslation } from 'react-i18next';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { PhoneNumberInput } from '@/shared/phone_input/PhoneNumberInput';
import { FormTextInput } from '@/ui/form/FormTextInput';
import type { TextKey } from '@/core/texts/textKey';
import {
  isProfileLoadingSelector,
  profileErrorsSelector,
} from '@/data/accounts/auth/authSelectors';
import { clearUserProfileErrorsByType, finalizeUserProfile } from '@/data/accounts/auth/authSlice';
import {
  emailFormSelector,
  firstNameSelector,
  lastNameSelector,
  phoneFormSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import {
  setEmail,
  setFirstName,
  setLastName,
  setPhone,
} from '@/data/accounts/auth_form/authFormSlice';
import { getIsEmailValid } from '@/data/accounts/auth_form/getIsEmailValid';
import { emailRefusals, findRefusal, phoneRefusals } from '@/data/accounts/profile/profileRefusals';
import { log } from '@/core/activity/appActivitySlice';

/** Asks a new user for what the profile lacks; the app opens after it. */
export function UserInfoForm() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const email = useSelector(emailFormSelector);
  const phone = useSelector(phoneFormSelector);
  const firstName = useSelector(firstNameSelector);
  const lastName = useSelector(lastNameSelector);
  const isLoading = useSelector(isProfileLoadingSelector);
  const codes = useSelector(profileErrorsSelector);
  const [ownEmailError, setOwnEmailError] = useState<TextKey>();
  const [ownPhoneError, setOwnPhoneError] = useState<TextKey>();
  const [isPhoneValid, setIsPhoneValid] = useState(true);
  // Fields neither come nor go while the user types.
  const [had] = useState({
    email: email !== '',
    phone: phone !== '',
    names: firstName !== '' && lastName !== '',
  });

  const emailError = findRefusal(emailRefusals, codes, ownEmailError);
  const phoneError = findRefusal(phoneRefusals, codes, ownPhoneError);
  const isIncomplete = [firstName, lastName, email].some(text => !text.trim());

  const changeEmail = (text: string) => {
    setOwnEmailError(undefined);
    dispatch(clearUserProfileErrorsByType(Object.keys(emailRefusals)));
    dispatch(setEmail(text));
  };

  const changePhone = (text: string) => {
    setOwnPhoneError(undefined);
    dispatch(clearUserProfileErrorsByType(Object.keys(phoneRefusals)));
    dispatch(setPhone(text));
  };

  const submit = () => {
    if (isLoading || isIncomplete) return;
    const isPhoneRefused = !had.phone && !isPhoneValid && phone.length > LONGEST_DIAL_CODE;
    const isEmailRefused = !had.email && !getIsEmailValid(email);
    if (isPhoneRefused) setOwnPhoneError(phoneRefusals.bad_phone);
    if (isEmailRefused) setOwnEmailError(emailRefusals.bad_email);
    if (isPhoneRefused || isEmailRefused) return;

    const data = { email, firstName, lastName, phone };
    dispatch(log({ event: 'UserInfoForm.handleContinue', data }));
    dispatch(
      finalizeUserProfile({
        ...(!had.names && { firstName, lastName }),
        ...(!had.email && { email }),
        ...(!had.phone && { phone }),
      }),
    );
  };

  return (
    <Form style={formStyles.form}>
      <FormHeader
        title={t('authForm.userInfoForm.title')}
        description={t('authForm.userInfoForm.description')}
      />
      {!had.names && (
        <>
          <FormTextInput
            value={firstName}
            onChangeText={text => dispatch(setFirstName(text))}
            onEnterPress={submit}
            label={t('authForm.userInfoForm.firstName')}
            autoComplete="given-name"
            textContentType="givenName"
            autoCapitalize="words"
            style={formStyles.field}
          />
          <FormTextInput
            value={lastName}
            onChangeText={text => dispatch(setLastName(text))}
            onEnterPress={submit}
            label={t('authForm.userInfoForm.lastName')}
            autoComplete="family-name"
            textContentType="familyName"
            autoCapitalize="words"
            style={formStyles.field}
          />
        </>
      )}
      {!had.email && (
        <FormTextInput
          value={email}
          onChangeText={changeEmail}
          onEnterPress={submit}
          label={t('authForm.userInfoForm.email')}
          error={emailError && t(emailError)}
          keyboardType="email-address"
          autoComplete="email"
          style={formStyles.field}
        />
      )}
      {!had.phone && (
        <PhoneNumberInput
          isEditMode
          phoneNumber={phone}
          onPhoneNumberChange={changePhone}
          onValidationChange={setIsPhoneValid}
          onEnterPress={submit}
          label={t('authForm.userInfoForm.phoneNumber')}
          error={phoneError && t(phoneError)}
          style={formStyles.field}
        />
      )}
      <FormButton onPress={submit} isLoading={isLoading} disabled={isIncomplete} />
    </Form>
  );
}

/** A longer text holds more than a dial code. */
const LONGEST_DIAL_CODE = 5;
