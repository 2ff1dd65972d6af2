import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getModalId } from './getModalId';
import {
  addToStack,
  isModalShownSelector,
  mayModalShowSelector,
  removeFromStack,
  setIsVisibleInStack,
  setIsVisibleProp,
  type ModalControllerState,
} from './modalControllerSlice';
import { modalDataSet } from './modalDataSet';
import type { ModalSettings } from './modalSettings';
import { ModalShell } from './ModalShell';
import { ModalSwipeContext } from './useModalSwipe';

export interface ModalProps extends ModalSettings {
  isVisible?: boolean;
  /** The modal has gone from the screen: closed, or pushed aside by a newer one. */
  onModalHide?: () => void;
}

type State = { modalController: ModalControllerState };

/**
 * Every dialog, sheet and overlay of the app. One is on screen at a time: the newest whose owner
 * wants it visible; an older one comes back when the newer has gone. Away from the screen a modal
 * keeps nothing, so text typed into it belongs in the state of its owner.
 */
export function Modal({ isVisible = false, onModalHide, ...settings }: ModalProps) {
  const dispatch = useDispatch();
  const [modalId] = useState(getModalId);
  const isInModal = use(ModalSwipeContext) !== undefined;
  const mayShow = useSelector((state: State) => mayModalShowSelector(state, modalId));
  const isShown = useSelector((state: State) => isModalShownSelector(state, modalId));
  const isEndDue = useRef(false);

  // Opened from there it would push aside the modal that it lives in, and vanish with it.
  if (__DEV__ && isVisible && isInModal)
    throw new Error('A Modal stands among the children of another one: draw it beside that one.');

  const reportEnd = () => {
    isEndDue.current = false;
    onModalHide?.();
  };

  const register = useEffectEvent(() => {
    dispatch(addToStack({ modalId, isVisibleProp: isVisible }));
  });
  useEffect(() => {
    register();
    return () => void dispatch(removeFromStack(modalId));
  }, [dispatch, modalId]);

  const tellWish = useEffectEvent(() => {
    const isOpening = mayShow && !isShown;
    // Closed during its entrance, a modal leaves as if it had been shown, and says so.
    if (!isVisible && isOpening) dispatch(setIsVisibleInStack({ modalId, isVisible: true }));
    dispatch(setIsVisibleProp({ modalId, isVisibleProp: isVisible }));
    // Closed before its turn had come: there is no exit to wait for.
    if (!isVisible && !mayShow && !isShown && isEndDue.current) reportEnd();
  });
  useEffect(() => tellWish(), [isVisible]);

  useEffect(() => {
    if (isVisible || mayShow) isEndDue.current = true;
  }, [isVisible, mayShow]);

  if (!mayShow && !isShown) return null;
  return (
    <ModalShell
      {...settings}
      id={modalId}
      isVisible={mayShow}
      isSettled={isShown}
      dataSet={mayShow && isShown ? modalDataSet : undefined}
      onModalShow={() => dispatch(setIsVisibleInStack({ modalId, isVisible: true }))}
      onModalHide={() => {
        dispatch(setIsVisibleInStack({ modalId, isVisible: false }));
        reportEnd();
      }}
    />
  );
}
