import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isSsoInProgressSelector } from '@/data/accounts/auth/authSelectors';
import { logout } from '@/data/accounts/auth/authSlice';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import {
  accessCodeSelector,
  currentFlowSelector,
  currentFormSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import { setCurrentForm, setIsAuthDataMissing } from '@/data/accounts/auth_form/authFormSlice';
import { cancelSso } from '@/screens/sign_in/single_sign_on/ssoAttempt';
import { log, setExternalAction } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';

const {
  ACCESS_CODE,
  AUTH,
  ENTER_CODE_EMAIL,
  ENTER_CODE_PHONE,
  FORGOT_PASSWORD_EMAIL,
  FORGOT_PASSWORD_INFO,
  FORGOT_PASSWORD_RESET,
  INITIAL,
  PHONE_NUMBER,
  USER_INFO,
} = EAuthFormType;

/** Which form each one leads back to; the others have rules of their own. */
export const BACK_TO: Partial<Record<EAuthFormType, EAuthFormType>> = {
  [ENTER_CODE_EMAIL]: AUTH,
  [FORGOT_PASSWORD_RESET]: AUTH,
  [FORGOT_PASSWORD_EMAIL]: AUTH,
  [PHONE_NUMBER]: AUTH,
  [USER_INFO]: AUTH,
  [FORGOT_PASSWORD_INFO]: FORGOT_PASSWORD_EMAIL,
  [ENTER_CODE_PHONE]: PHONE_NUMBER,
};

/** The way back between the sign-in forms: for the button, Android's key and the browser. */
export function useAuthBack() {
  const dispatch = useDispatch();
  const currentForm = useSelector(currentFormSelector);
  const currentFlow = useSelector(currentFlowSelector);
  const accessCode = useSelector(accessCodeSelector);
  const isSsoInProgress = useSelector(isSsoInProgressSelector);

  const navigateTo = (destination: EAuthFormType) => {
    dispatch(log({ event: 'Auth.navigateTo', data: { destination, currentForm } }));
    dispatch(setCurrentForm(destination));
  };

  const leave = () => {
    if (isWeb) {
      navigateTo(INITIAL);
      return;
    }
    // Ends a request of the form that is left.
    dispatch(setCurrentForm(currentForm));
    navigate(Routes.AuthStack.Initial);
  };

  const handleBackButtonPress = () => {
    dispatch(log({ event: 'Auth.handleBackButtonPress', data: { currentForm } }));
    if (isSsoInProgress) cancelSso();
    const before = BACK_TO[currentForm];
    if (currentForm === USER_INFO) dispatch(logout());
    if (before) navigateTo(before);
    else if (currentForm === ACCESS_CODE) {
      leave();
      dispatch(setExternalAction(null));
    } else if (currentFlow === EAuthFlowType.SIGN_UP && accessCode) navigateTo(ACCESS_CODE);
    else leave();
    // Otherwise whoever signs in next would be held at the form that was left.
    if (currentForm === USER_INFO) dispatch(setIsAuthDataMissing(false));
  };

  const onPress = useEffectEvent(() => {
    handleBackButtonPress();
    return true;
  });
  // Before the web landing there is only the page that the visitor came from.
  const hasWayBack = !isWeb || currentForm !== INITIAL;
  useEffect(() => (hasWayBack ? onBackPress(() => onPress()) : undefined), [hasWayBack]);

  return { hasWayBack, handleBackButtonPress };
}
