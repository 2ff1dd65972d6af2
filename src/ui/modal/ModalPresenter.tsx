import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { rememberFocus } from './focusBehindModals';
import { modalTimes, type PresentedModal } from './modalSettings';
import { presentedModals } from './presentedModals';

export interface ModalPresenterProps extends PresentedModal {
  onModalShow: () => void;
  onModalHide: () => void;
}

/**
 * Hands a modal to the host and says when it has come or gone. Timers decide that: the end of an
 * animation is never reported when it is interrupted or the browser's tab is in the background.
 */
export function ModalPresenter({ onModalShow, onModalHide, ...modal }: ModalPresenterProps) {
  const { id, isVisible } = modal;

  useLayoutEffect(() => {
    if (presentedModals.get().length === 0) rememberFocus();
    presentedModals.put(modal);
  });
  useLayoutEffect(() => () => presentedModals.remove(id), [id]);

  const end = useEffectEvent(() => (isVisible ? onModalShow() : onModalHide()));
  const time = useEffectEvent(() => modalTimes(modal)[isVisible ? 'entrance' : 'exit']);
  useEffect(() => {
    const timer = setTimeout(() => end(), time());
    return () => clearTimeout(timer);
  }, [isVisible]);

  return null;
}
