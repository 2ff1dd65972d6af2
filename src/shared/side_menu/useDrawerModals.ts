import { useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  closeDrawerModal,
  drawerModalSelector,
  setDrawerModal,
  type EDrawerModal,
} from '@/core/home_state/menuStateSlice';

/** Which panel covers the menu, and how the menu opens them. */
export function useDrawerModals() {
  const dispatch = useDispatch();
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
  const close = useCallback(() => void dispatch(closeDrawerModal()), [dispatch]);
  const onLeave = useCallback(() => setLeft(last => ({ ...last, isLeaving: true })), []);

  return {
    openedModal: left.isLeaving ? null : storedModal,
    open,
    close,
    panels: { opening, onLeave },
  };
}
