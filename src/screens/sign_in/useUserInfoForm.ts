import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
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

/** A longer text holds more than a dial code. */
const LONGEST_DIAL_CODE = 5;

export function useUserInfoForm() {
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

  return {
    had,
    email,
    phone,
    firstName,
    lastName,
    emailError: emailError && t(emailError),
    phoneError: phoneError && t(phoneError),
    isLoading,
    isIncomplete,
    setIsPhoneValid,
    changeFirstName: (text: string) => dispatch(setFirstName(text)),
    changeLastName: (text: string) => dispatch(setLastName(text)),
    changeEmail,
    changePhone,
    submit,
  };
}
