import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';

/** Asks where the copy goes, if there is a choice, and then whether to make it. */
export function useCloning(clone: (organization?: OrganizationRecord) => void) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const organizations = useOrganizations({ isCreator: true });
  const [target, setTarget] = useState<OrganizationRecord>();
  const [isOpen, setIsOpen] = useState(false);

  const close = () => {
    setTarget(undefined);
    setIsOpen(false);
  };

  return {
    ask() {
      if (organizations.length < 2) {
        setIsOpen(true);
        return;
      }
      const onOrganizationSelect = (organization: OrganizationRecord) => {
        setTarget(organization);
        setIsOpen(true);
      };
      dispatch(
        showBottomPanel({
          componentName: EBottomPanelComponentName.OrganizationSelectMenu,
          componentProps: {
            title: t('copyVeskModal.where'),
            isCreator: true,
            onOrganizationSelect,
          },
        }),
      );
    },
    dialog: {
      isVisible: isOpen,
      workspaceName: target?.name,
      onClose: close,
      onClone() {
        // Without a target the copy stays in the active organization.
        clone(organizations.length === 1 ? organizations[0] : target);
        close();
      },
    },
  };
}
