import { AppModals } from '@/root/app_modals/AppModals';
import { SupportPanel } from '@/root/support/SupportPanel';
import { MediaHost } from '@/screens/media_editors/MediaHost';
import { NewPassword } from '@/screens/sign_in/auth_stack/NewPassword';
import { SignInAgain } from '@/screens/sign_in/auth_stack/SignInAgain';
import { SharePanel } from '@/shared/share/share_panel/SharePanel';

/** What workflows open over the screens. The store says what is open, so it may come after it was asked for. */
export function LatePanels() {
  return (
    <>
      <SharePanel />
      <AppModals />
      <SignInAgain />
      <NewPassword />
      <SupportPanel />
      <MediaHost />
    </>
  );
}
