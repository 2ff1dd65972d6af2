import { log } from '@/core/activity/appActivitySlice';
import { coreHost, getIdentity } from '@/core/host/host';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import {
  setCurrentFlow,
  setCurrentForm,
  setEmail,
  setPhone,
  setRecoveryToken,
} from '@/data/accounts/auth_form/authFormSlice';

const { StackName, Auth } = Routes.AuthStack;

function showAuth() {
  if (!getIdentity().user) navigate(StackName, { screen: Auth });
}

// Links and push messages open these from outside any screen.

function openForm(event: string, flow: EAuthFlowType) {
  const { dispatch } = coreHost();
  dispatch(log({ event }));
  if (getIdentity().user) return;
  dispatch(setCurrentFlow(flow));
  dispatch(setCurrentForm(EAuthFormType.AUTH));
  showAuth();
}
export const openSignInForm = () => openForm('openSignInForm', EAuthFlowType.SIGN_IN);
export const openSignUpForm = () => openForm('openSignUpForm', EAuthFlowType.SIGN_UP);

/** The token is that of a mailed link; it is never logged. Who is signed in gets a dialog. */
export function openResetPasswordForm(recoveryToken: string) {
  const { dispatch } = coreHost();
  dispatch(log({ event: 'openResetPasswordForm' }));
  dispatch(setCurrentForm(EAuthFormType.FORGOT_PASSWORD_RESET));
  dispatch(setRecoveryToken(recoveryToken));
  showAuth();
}

interface SentTo {
  flow: EAuthFlowType;
  email: string;
  phone: string;
}

/** After a restart: a phone's code is asked for at once, that of a mail again with the password. */
export function openAwaitedCode({ flow, email, phone }: SentTo) {
  if (getIdentity().user) return;
  const { dispatch } = coreHost();
  dispatch(setCurrentFlow(flow));
  dispatch(setEmail(email));
  dispatch(setPhone(phone));
  dispatch(setCurrentForm(phone ? EAuthFormType.ENTER_CODE_PHONE : EAuthFormType.AUTH));
  showAuth();
}
