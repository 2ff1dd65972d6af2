import { isWeb } from '@/platform/os';
import { useSelector } from 'react-redux';
import { isSsoInProgressSelector } from '@/data/accounts/auth/authSelectors';
import { currentFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { LogoutFrames } from '@/screens/sign_in/landing/LogoutFrames';
import { FormContainer } from '@/screens/sign_in/form_parts/FormContainer';
import { AuthPage } from './AuthPage';
import { AuthTop } from './AuthTop';
import { CurrentForm } from './CurrentForm';
import { SsoLoader } from './SsoLoader';
import { useAuthBack } from './useAuthBack';

/** The one screen of all sign-in forms; each one starts scrolled to its top. */
export function Auth() {
  const isSsoInProgress = useSelector(isSsoInProgressSelector);
  const currentForm = useSelector(currentFormSelector);
  const { hasWayBack, handleBackButtonPress } = useAuthBack();
  if (isSsoInProgress) return <SsoLoader />;

  const Frame = isWeb ? AuthPage : FormContainer;
  return (
    <>
      <Frame key={currentForm}>
        <AuthTop onBack={hasWayBack ? handleBackButtonPress : undefined} />
        <CurrentForm />
      </Frame>
      <LogoutFrames />
    </>
  );
}
