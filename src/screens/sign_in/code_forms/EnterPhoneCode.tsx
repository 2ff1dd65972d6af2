import { useDispatch, useSelector } from 'react-redux';
import { loginWithPhone } from '@/data/accounts/auth/authSlice';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import {
  currentFlowSelector,
  phoneFormSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import { log } from '@/core/activity/appActivitySlice';
import { createUuid } from '@/platform/random/createUuid';
import { EnterCodeForm } from './EnterCodeForm';

/** The code that was sent to a phone number. A sign-up ends with it as well. */
export function EnterPhoneCode() {
  const dispatch = useDispatch();
  const phone = useSelector(phoneFormSelector);
  const currentFlow = useSelector(currentFlowSelector);
  const username = phone.trim();

  const sendCode = (otp: string) => {
    const processId = createUuid();
    dispatch(log({ event: 'EnterPhoneCode.handleContinue', processId, data: { username } }));
    const options = { isSignup: currentFlow === EAuthFlowType.SIGN_UP };
    dispatch(loginWithPhone({ credentials: { username, otp }, options, processId }));
  };

  const askForNewCode = (onOtp: () => void) => {
    const processId = createUuid();
    const data = { currentFlow, currentForm: EAuthFormType.ENTER_CODE_PHONE, username };
    dispatch(log({ event: 'EnterPhoneCode.handleResend', processId, data }));
    dispatch(loginWithPhone({ credentials: { username }, processId, onOtp }));
  };

  return <EnterCodeForm destination={phone} onContinue={sendCode} onResend={askForNewCode} />;
}
