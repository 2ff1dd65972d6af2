import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { copyVesk, updateVeskData } from '@/data/content/vesks/veskActions';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskSettingsRecord } from '@/data/content/open_vesk/createVeskState';
import { VeskSettingsModal } from '@/shared/creation/VeskSettingsModal';
import { useCloning } from '@/shared/share/useCloning';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import { calcWidth } from '@/ui/scaling/scaling';

/** The three dots of the vesk's screen: its settings, for those who may change them, and copying. */
export function VeskSettings({ veskId }: { veskId: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const vesk = useSelector(veskItemSelector(veskId));
  const canEdit = useUserCanEdit(vesk);
  const { is_creator } = useSelector(activeOrganizationSelector);
  const creatorOrganizations = useOrganizations({ isCreator: true });
  const [isOpen, setIsOpen] = useState(false);
  const track = (handler: string, data: object) =>
    dispatch(log({ event: `VeskSettings.${handler}`, data: { veskId, ...data } }));

  const cloning = useCloning({
    title: t('copyVeskModal.title'),
    name: vesk?.subject ?? '',
    clone: org => {
      track('handleCopyConfirmation', { targetOrg: org, currentVesk: vesk });
      if (vesk) dispatch(copyVesk({ vesk, org }));
    },
  });
  const handleClone = () => {
    track('handleClone', { creatorOrganizationsList: creatorOrganizations });
    setIsOpen(false);
    cloning.ask();
  };
  const open = () => {
    track('handleOpenSettingsModal', {});
    setIsOpen(true);
  };
  const close = () => {
    track('handleCloseSettingsModal', {});
    setIsOpen(false);
  };
  const handleApplySettings = (body: Partial<VeskSettingsRecord>) => {
    track('handleApplySettings', { currentSettings: body });
    dispatch(updateVeskData(veskId, body));
  };

  if (!vesk || (!canEdit && !is_creator)) return <View style={styles.balance} />;
  return (
    <>
      <EditVeskNameInput onPress={open} />
      <VeskSettingsModal
        isLeftOnly={!canEdit}
        isVisible={isOpen}
        onClose={close}
        onSave={handleApplySettings}
        settings={vesk}
        veskId={veskId}
        // A copy needs an organization where one may make content.
        left={
          creatorOrganizations.length > 0 && (
            <LinkButton label={t('veskScreen.settings.clone')} onPress={handleClone} />
          )
        }
      />
      {cloning.dialog}
    </>
  );
}

const styles = StyleSheet.create({
  // As wide as the button, so that the title stays in the middle.
  balance: { width: calcWidth(40), height: calcWidth(40) },
});
