import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';

interface Options {
  title: string;
  /** Of what is copied. */
  name: string;
  clone: (organization?: OrganizationRecord) => void;
}

/** Asks where the copy goes, if there is a choice, and then whether to make it. */
export function useCloning({ title, name, clone }: Options) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const organizations = useOrganizations({ isCreator: true });
  const [target, setTarget] = useState<OrganizationRecord>();
  const [isOpen, setIsOpen] = useState(false);

  const ask = () => {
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
        componentProps: { title: t('copyVeskModal.where'), isCreator: true, onOrganizationSelect },
      }),
    );
  };
  const close = () => {
    setTarget(undefined);
    setIsOpen(false);
  };
  const confirm = () => {
    // Without a target the copy stays in the active organization.
    clone(organizations.length === 1 ? organizations[0] : target);
    close();
  };

  const veskName = name || t('feedCards.untitled');
  const dialog = (
    <BlueAndRedButtonsModal
      isVisible={isOpen}
      isHarmless
      title={title}
      description={
        target
          ? t('copyVeskModal.descriptionCloneToWorkspace', { veskName, workspaceName: target.name })
          : t('copyVeskModal.description', { veskName })
      }
      onClose={close}
      leftButtonLabel={t('copyVeskModal.close')}
      rightButtonLabel={t('copyVeskModal.clone')}
      onRightButtonClick={confirm}
    />
  );
  return { ask, dialog };
}
