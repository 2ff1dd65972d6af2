import { useDispatch, useSelector } from 'react-redux';
import { loginWithPhone, resetAuthErrors, signupWithPhone } from '@/data/accounts/auth/authSlice';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import {
  currentFlowSelector,
  phoneFormSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import { setCurrentForm, setPhone } from '@/data/accounts/auth_form/authFormSlice';
import { log } from '@/core/activity/appActivitySlice';
import { createUuid } from '@/platform/random/createUuid';
import { PhoneNumberForm } from './PhoneNumberForm';

const destination = EAuthFormType.ENTER_CODE_PHONE;

/** Signs in or up with a phone number, as the current flow says; the code is asked for next. */
export function PhoneNumberAuth() {
  const dispatch = useDispatch();
  const phone = useSelector(phoneFormSelector);
  const currentFlow = useSelector(currentFlowSelector);
  const isSignup = currentFlow === EAuthFlowType.SIGN_UP;

  const change = (text: string) => {
    dispatch(setPhone(text));
    dispatch(resetAuthErrors());
  };

  const onOtp = (processId?: string) => {
    const data = { destination, currentFlow };
    dispatch(log({ event: 'PhoneNumberAuth.navigateTo', processId, data }));
    dispatch(setCurrentForm(destination));
    dispatch(resetAuthErrors());
  };

  const send = () => {
    const processId = createUuid();
    const data = { currentFlow, username: phone };
    dispatch(log({ event: 'PhoneNumberAuth: handleContinueButtonPress', processId, data }));
    if (isSignup) {
      dispatch(signupWithPhone({ phone, creator: false, organizations: [], processId, onOtp }));
    } else {
      dispatch(loginWithPhone({ credentials: { username: phone }, processId, onOtp }));
    }
  };

  return (
    <PhoneNumberForm phone={phone} onPhoneChange={change} isSignup={isSignup} onContinue={send} />
  );
}
