import { useEffect, useState } from 'react';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { Auth } from '@/screens/sign_in/auth_stack/Auth';
import { AuthInitial } from '@/screens/sign_in/auth_stack/AuthInitial';
import { useAuthArea } from '@/screens/sign_in/auth_stack/useAuthArea';
import { screenAnimation } from '@/ui/motion/screenAnimation';
import { ScreenStack, withoutHeader } from './ScreenStack';

const routes = Routes.AuthStack;

/** The phone app's, until somebody is signed in with a complete profile. */
export function AuthStack() {
  const { isAuthDataMissing } = useAuthArea();
  // The form that asks for missing data is one of the "Auth" screen.
  const [firstRoute] = useState(isAuthDataMissing ? routes.Auth : routes.Initial);

  useEffect(() => {
    if (isAuthDataMissing) navigate(routes.StackName, { screen: routes.Auth });
  }, [isAuthDataMissing]);

  return (
    <ScreenStack
      initialRouteName={firstRoute}
      options={{
        ...withoutHeader,
        animation: screenAnimation(),
        // The forms scroll, not the page.
        cardStyle: { flex: 1 },
        gestureEnabled: false,
      }}
      screens={{ Initial: AuthInitial, Auth }}
    />
  );
}
