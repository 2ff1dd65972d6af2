import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import type { TextKey } from '@/core/texts/textKey';
import type { RootState } from '@/root/store/rootReducer';
import { DrawerModal } from './DrawerModal';
import { drawerModalBodies } from './drawerModalBodies';
import {
  closeDrawerModal,
  drawerModalSelector,
  EDrawerModal,
} from '@/core/home_state/menuStateSlice';

interface Props {
  /** See `DrawerModal`. */
  opening: number;
  onLeave: () => void;
}

/** The three panels of the side menu. */
export function DrawerModals(props: Props) {
  const { t } = useTranslation();
  const store = useStore<RootState>();
  const openedModal = useSelector(drawerModalSelector);

  return panels.map(({ name, title, label }) => {
    const Body = drawerModalBodies[name];
    return (
      <DrawerModal
        key={name}
        {...props}
        isVisible={openedModal === name}
        // Another panel may have been opened while this one slid out.
        onClose={() => {
          if (drawerModalSelector(store.getState()) === name) store.dispatch(closeDrawerModal());
        }}
        title={t(title)}
        label={label && t(label)}
        renderContent={(close, isVisible) =>
          Body && <Body isVisible={isVisible} onClosePanel={close} />
        }
      />
    );
  });
}

const panels: Array<{ name: EDrawerModal; title: TextKey; label?: TextKey }> = [
  { name: EDrawerModal.Profile, title: 'appSettingsStack.profileScreen.title' },
  { name: EDrawerModal.Organization, title: 'appSettingsStack.workspaceModal.title' },
  {
    name: EDrawerModal.InviteCollaborators,
    title: 'userInvitation.invite',
    label: 'drawerNavigator.inviteCollaborators',
  },
];
