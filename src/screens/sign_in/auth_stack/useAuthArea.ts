import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { resetAuthForm } from '@/data/accounts/auth_form/authFormSlice';
import { useHideSplash } from '@/platform/splash/useHideSplash';
import { preloadForms } from './lazyForms';

/** What the sign-in screens do once, whichever app shows them. */
export function useAuthArea() {
  const dispatch = useDispatch();
  const isAuthDataMissing = useSelector(isAuthDataMissingSelector);

  useEffect(() => {
    dispatch(trackEvent({ event: 'pageview', props: { page_title: Routes.AuthStack.StackName } }));
    return () => void dispatch(resetAuthForm());
  }, [dispatch]);

  useEffect(preloadForms, []);

  useHideSplash(isAuthDataMissing);

  return { isAuthDataMissing };
}
