import { useDispatch, useSelector } from 'react-redux';
import { login } from '@/data/accounts/auth/authSlice';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import {
  currentFlowSelector,
  emailFormSelector,
  passwordFormSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import { log } from '@/core/activity/appActivitySlice';
import { createUuid } from '@/platform/random/createUuid';
import { EnterCodeForm } from './EnterCodeForm';

/** The code that was mailed. The sign-in call sends and takes it, with the password each time. */
export function EnterEmailCode() {
  const dispatch = useDispatch();
  const email = useSelector(emailFormSelector);
  const password = useSelector(passwordFormSelector);
  const currentFlow = useSelector(currentFlowSelector);
  const username = email.trim();

  const sendCode = (otp: string) => {
    const processId = createUuid();
    const event = 'EnterEmailCode.handleEmailVerificationSubmit';
    dispatch(log({ event, processId, data: { username } }));
    dispatch(login({ username, password, otp, processId }));
  };

  const askForNewCode = (onOtp: () => void) => {
    const processId = createUuid();
    const data = { currentFlow, currentForm: EAuthFormType.ENTER_CODE_EMAIL, username };
    dispatch(log({ event: 'EnterEmailCode.handleResend', processId, data }));
    dispatch(login({ username, password, processId, onOtp }));
  };

  return <EnterCodeForm destination={email} onContinue={sendCode} onResend={askForNewCode} />;
}
