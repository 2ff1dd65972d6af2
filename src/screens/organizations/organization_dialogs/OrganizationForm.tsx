import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import {
  organizationFormStatusSelector,
  organizationRenameStatusSelector,
} from '@/data/accounts/organizations/organizationSelectors';
import { updateUserOrganizationName } from '@/data/accounts/organizations/organizationSlice';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { GenericModal } from '@/ui/dialogs/GenericModal';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { DialogBody } from './DialogBody';
import { ProfileCursorIcon } from './ProfileCursorIcon';

interface Props {
  organization: OrganizationRecord;
  onClose: () => void;
}

/** Renames an organization. The server judges the name. */
export function OrganizationForm({ organization, onClose }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isVisible = useSelector(organizationFormStatusSelector);
  const { isLoading, error } = useSelector(organizationRenameStatusSelector);
  const { id, name } = organization;
  const [typed, setTyped] = useState(name);
  // Each opening begins with the name as it is.
  const [opened, setOpened] = useState({ id, isVisible });
  if (opened.id !== id || opened.isVisible !== isVisible) {
    setOpened({ id, isVisible });
    if (isVisible) setTyped(name);
  }

  const rename = () => {
    if (!isLoading) dispatch(updateUserOrganizationName({ id, name: typed }));
  };
  const title = t('organizationForm.title');
  return (
    <GenericModal
      isVisible={isVisible}
      label={title}
      cancelButton={{ content: t('common.cancel'), onPress: onClose, disabled: isLoading }}
      confirmButton={{ content: t('common.ok'), onPress: rename, disabled: isLoading }}
    >
      <DialogBody icon={<ProfileCursorIcon />} title={title} error={error}>
        <FormTextInput
          accessibilityLabel={title}
          autoCorrect={false}
          editable={!isLoading}
          onChangeText={setTyped}
          onEnterPress={rename}
          placeholder={title}
          value={typed}
        />
      </DialogBody>
    </GenericModal>
  );
}
