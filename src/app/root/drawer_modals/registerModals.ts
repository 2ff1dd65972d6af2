/*
 * Ties each drawer modal's name to its component.
 */
import { registerDrawerModals } from '@/home/drawer_modals/drawerModals';
import { OrganizationList } from '@/organizations/organization_list/OrganizationList';
import { Profile } from '@/organizations/profile/Profile';
import { UserInvitation } from '@/organizations/user_invitation/UserInvitation';

/** Everything that slides over the side menu. */
export function registerModals() {
  // The keys are the names to open them by, and may differ from the component's: Organization
  // shows OrganizationList.
  registerDrawerModals({
    Profile,
    Organization: OrganizationList,
    InviteCollaborators: UserInvitation,
  });
}
