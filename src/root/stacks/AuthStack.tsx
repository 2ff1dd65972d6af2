import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { navigate } from '@/core/navigation/navigate';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { Auth } from '@/screens/sign_in/auth_stack/Auth';
import { AuthInitial } from '@/screens/sign_in/auth_stack/AuthInitial';
import { useAuthArea } from '@/screens/sign_in/auth_stack/useAuthArea';
import { screenAnimation } from '@/ui/motion/screenAnimation';

const Stack = createStackNavigator<RouteParams>();
const routes = Routes.AuthStack;

const screenOptions = () =>
  ({
    headerShown: false,
    gestureEnabled: false,
    // The forms scroll, not the page.
    cardStyle: { flex: 1 },
    animation: screenAnimation(),
  }) as const;

/** The phone app's, until somebody is signed in with a complete profile. */
export function AuthStack() {
  const { isAuthDataMissing } = useAuthArea();
  // The form that asks for missing data is one of the "Auth" screen.
  const [firstRoute] = useState(isAuthDataMissing ? routes.Auth : routes.Initial);

  useEffect(() => {
    if (isAuthDataMissing) navigate(routes.StackName, { screen: routes.Auth });
  }, [isAuthDataMissing]);

  return (
    <Stack.Navigator screenOptions={screenOptions} initialRouteName={firstRoute}>
      <Stack.Screen name={routes.Initial} component={AuthInitial} />
      <Stack.Screen name={routes.Auth} component={Auth} />
    </Stack.Navigator>
  );
}
