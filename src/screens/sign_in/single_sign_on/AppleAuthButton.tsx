import { useEffect, useState, type ComponentProps } from 'react';
import { SocialButton } from '@/screens/sign_in/form_parts/SocialButton';
import { appleSignIn } from '@/platform/identity/appleSignIn';
import { useAppleAuth } from './useAppleAuth';

let isSupported: boolean | undefined;
// Asked once, when the app loads.
const support = appleSignIn.isSupported().then(
  answer => (isSupported = answer),
  () => (isSupported = false),
);

/** Shows only where Apple's sign-in exists. */
export function AppleAuthButton(props: Omit<ComponentProps<typeof SocialButton>, 'onPress'>) {
  const [isShown, setShown] = useState(isSupported);
  const signIn = useAppleAuth();
  useEffect(() => void support.then(setShown), []);
  return isShown ? <SocialButton {...props} onPress={signIn} /> : null;
}
