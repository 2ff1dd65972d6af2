import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { resetAuthForm } from '@/data/accounts/auth_form/authFormSlice';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isWeb } from '@/platform/os';
import { hideSplash } from '@/platform/splash/hideSplash';
import { Auth } from '@/screens/sign_in/auth_stack/Auth';
import { AuthInitial } from '@/screens/sign_in/auth_stack/AuthInitial';
import { preloadForms } from '@/screens/sign_in/auth_stack/lazyForms';

const Stack = createStackNavigator();
const routes = Routes.AuthStack;

const screenOptions = {
  headerShown: false,
  gestureEnabled: false,
  // The forms scroll, not the page.
  cardStyle: { flex: 1 },
  animation: isWeb ? 'none' : 'slide_from_right',
} as const;

/** Shown until somebody is signed in with a complete profile. */
export function AuthStack() {
  const dispatch = useDispatch();
  const isAuthDataMissing = useSelector(isAuthDataMissingSelector);
  // The web landing is a form of the "Auth" screen; so is the one that asks for missing data.
  const [firstRoute] = useState(isWeb || isAuthDataMissing ? routes.Auth : routes.Initial);

  useEffect(() => {
    dispatch(trackEvent({ event: 'pageview', props: { page_title: routes.StackName } }));
    return () => void dispatch(resetAuthForm());
  }, [dispatch]);

  useEffect(preloadForms, []);

  useEffect(() => {
    if (!isAuthDataMissing) return;
    setTimeout(hideSplash, 0);
    navigate(routes.StackName, { screen: routes.Auth });
  }, [isAuthDataMissing]);

  return (
    <Stack.Navigator screenOptions={screenOptions} initialRouteName={firstRoute}>
      <Stack.Screen name={routes.Initial} component={AuthInitial} />
      <Stack.Screen name={routes.Auth} component={Auth} />
    </Stack.Navigator>
  );
}
