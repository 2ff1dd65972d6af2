import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  modalStackSelector,
  removeFromStack,
  type AppModalEntry,
} from '@/core/app_modals/appModalsSlice';
import { appModalComponents, type AppModalComponent } from './appModalComponents';

/** Mounts the dialogs that workflows have queued; which of them shows is the modals' own rule. */
export function AppModals() {
  const entries = useSelector(modalStackSelector);
  return entries.map(entry => <AppModalItem key={entry.modalId} {...entry} />);
}

function AppModalItem({ modalId, type, data }: AppModalEntry) {
  const dispatch = useDispatch();
  const [isVisible, setIsVisible] = useState(true);
  // Each type's data is what its component takes.
  const Dialog = appModalComponents[type] as AppModalComponent | undefined;
  if (!Dialog) return null;

  const close = () => {
    setIsVisible(false);
    data?.onClose?.();
  };
  const forget = () => {
    // Pushed aside by a newer one, it comes back after that.
    if (isVisible) return;
    dispatch(removeFromStack(modalId));
    data?.onModalHide?.();
  };
  return <Dialog {...data} isVisible={isVisible} onClose={close} onModalHide={forget} />;
}
