import { registerDrawerModals } from '@/shared/side_menu/drawerModals';
import { OrganizationList } from '@/screens/organizations/organization_list/OrganizationList';
import { Profile } from '@/screens/organizations/profile/Profile';
import { UserInvitation } from '@/screens/organizations/user_invitation/UserInvitation';

/** Everything that slides over the side menu. */
export function registerModals() {
  registerDrawerModals({
    Profile,
    Organization: OrganizationList,
    InviteCollaborators: UserInvitation,
  });
}
