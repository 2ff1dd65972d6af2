import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import {
  organizationLeaveRequestStatusSelector,
  organizationLeaveShowStatusSelector,
} from '@/data/accounts/organizations/organizationSelectors';
import { leaveUserOrganization } from '@/data/accounts/organizations/organizationSlice';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { GenericModal } from '@/ui/dialogs/GenericModal';
import { DialogBody } from './DialogBody';

interface Props {
  organization: OrganizationRecord;
  onClose: () => void;
}

/** Asks before the user leaves an organization. */
export function OrganizationLeave({ organization, onClose }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isVisible = useSelector(organizationLeaveShowStatusSelector);
  const { isLoading, error } = useSelector(organizationLeaveRequestStatusSelector);
  const { name, user_organization_id: id } = organization;

  const leave = () => {
    if (!isLoading) dispatch(leaveUserOrganization({ id }));
  };
  const question = t('organizationMenu.leaveConfirm', { name });
  return (
    <GenericModal
      isVisible={isVisible}
      label={question}
      cancelButton={{ content: t('common.stay'), onPress: onClose, disabled: isLoading }}
      confirmButton={{
        content: t('common.leave'),
        disabled: isLoading,
        isDangerous: true,
        onPress: leave,
      }}
    >
      <DialogBody title={question} error={error} />
    </GenericModal>
  );
}
