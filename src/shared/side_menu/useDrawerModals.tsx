import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector, useStore } from 'react-redux';
import {
  closeDrawerModal,
  drawerModalSelector,
  EDrawerModal,
  setDrawerModal,
} from '@/core/home_state/menuStateSlice';
import type { TextKey } from '@/core/texts/textKey';
import type { RootState } from '@/root/store/rootReducer';
import { DrawerModal } from './DrawerModal';
import { drawerModalBodies } from './drawerModalBodies';

const panels: Array<{ name: EDrawerModal; title: TextKey; label?: TextKey }> = [
  { name: EDrawerModal.Profile, title: 'appSettingsStack.profileScreen.title' },
  { name: EDrawerModal.Organization, title: 'appSettingsStack.workspaceModal.title' },
  {
    name: EDrawerModal.InviteCollaborators,
    title: 'userInvitation.invite',
    label: 'drawerNavigator.inviteCollaborators',
  },
];

/** The three panels of the side menu, which of them covers it, and how the menu opens them. */
export function useDrawerModals() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const storedModal = useSelector(drawerModalSelector);
  const [opening, setOpening] = useState(0);
  // The store keeps a panel until it has slid out; for the menu it is gone before.
  const [left, setLeft] = useState({ modal: storedModal, isLeaving: false });
  if (left.modal !== storedModal) setLeft({ modal: storedModal, isLeaving: false });

  const open = useCallback(
    (modal: EDrawerModal) => {
      setLeft(last => ({ ...last, isLeaving: false }));
      setOpening(count => count + 1);
      dispatch(setDrawerModal(modal));
    },
    [dispatch],
  );
  const close = () => void dispatch(closeDrawerModal());
  const onLeave = useCallback(() => setLeft(last => ({ ...last, isLeaving: true })), []);

  return {
    openedModal: left.isLeaving ? null : storedModal,
    open,
    close,
    modals: panels.map(({ name, title, label }) => {
      const Body = drawerModalBodies[name];
      return (
        <DrawerModal
          key={name}
          isVisible={storedModal === name}
          // Another panel may have been opened while this one slid out.
          onClose={() => drawerModalSelector(store.getState()) === name && close()}
          onLeave={onLeave}
          opening={opening}
          title={t(title)}
          label={label && t(label)}
          renderContent={(leave, isVisible) =>
            Body && <Body isVisible={isVisible} onClosePanel={leave} />
          }
        />
      );
    }),
  };
}
