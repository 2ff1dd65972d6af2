import { useDispatch, useSelector } from 'react-redux';
import { agreeToLeave } from '@/core/unsaved_work/unsavedWork';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { showLeaveUserOrganization, showUpdateUserOrganizationNameForm } from './organizationSlice';

/** Owners may rename their organization, all others may leave it. */
export function useOrganizationChoice({ id, is_owner: isOwner }: OrganizationRecord) {
  const dispatch = useDispatch();
  const activeId = useSelector(activeOrganizationSelector).id;
  const leave = () => dispatch(showLeaveUserOrganization());
  if (isOwner) {
    const rename = () => dispatch(showUpdateUserOrganizationNameForm());
    return { key: 'organizationMenu.rename', isDangerous: false, run: rename } as const;
  }
  return {
    key: 'organizationMenu.leave',
    isDangerous: true,
    // What is open goes with the organization.
    run: () => (id === activeId ? agreeToLeave(leave) : leave()),
  } as const;
}
