import { registerDrawerModals } from '@/shared/side_menu/drawerModalBodies';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

/** Everything that slides over the side menu. */
export function registerModals() {
  registerDrawerModals({
    Profile: lazyScreen(async () => {
      return (await import('@/screens/organizations/profile/Profile')).Profile;
    }),
    Organization: lazyScreen(async () => {
      return (await import('@/screens/organizations/organization_list/OrganizationList'))
        .OrganizationList;
    }),
    InviteCollaborators: lazyScreen(async () => {
      return (await import('@/screens/organizations/user_invitation/UserInvitation'))
        .UserInvitation;
    }),
  });
}
