import { use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';
import {
  addToStack,
  isModalShownSelector,
  mayModalShowSelector,
  type ModalControllerState,
  removeFromStack,
  setIsVisibleInStack,
  setIsVisibleProp,
} from './modalControllerSlice';
import { type ModalSettings, modalTimes, type PresentedModal } from './modalSettings';
import { ModalSwipeContext } from './useModalSwipe';
import { rememberFocus } from './focusBehindModals';
import { presentedModals } from './presentedModals';

/** Marks the modal on screen, from the end of its entrance to the start of its exit. */
const modalDataSet = { cy: 'modal-visible' };

let lastId = 0;

const getModalId = () => ++lastId;

interface ModalPresenterProps extends PresentedModal {
  onModalShow: () => void;
  onModalHide: () => void;
}

/**
 * Hands a modal to the host and says when it has come or gone. Timers decide that: the end of an
 * animation is never reported when it is interrupted or the browser's tab is in the background.
 */
function ModalPresenter({ onModalShow, onModalHide, ...modal }: ModalPresenterProps) {
  const { id, isVisible } = modal;

  useLayoutEffect(() => {
    if (presentedModals.get().every(({ isNotice }) => isNotice)) rememberFocus();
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

/** What every modal has in common: no margin unless styled, and its marks for style sheets. */
function ModalShell({ style = { margin: 0 }, dataSet, ...props }: ModalPresenterProps) {
  const marks = {
    ...dataSet,
    cssforweb: 'modal',
    ...(props.isFullScreen && { 'is-fullscreen': '1' }),
  };
  return <ModalPresenter {...props} style={style} dataSet={marks} />;
}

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
export function Modal({ isVisible: isWanted = false, onModalHide, ...settings }: ModalProps) {
  const dispatch = useDispatch();
  // A link opens its place over whatever is there: a screen's modals wait until it is back in front.
  const isVisible = useScreenFocus() && isWanted;
  const [modalId] = useState(getModalId);
  const isInModal = use(ModalSwipeContext) !== undefined;
  const mayShow = useSelector((state: State) => mayModalShowSelector(state, modalId));
  const isShown = useSelector((state: State) => isModalShownSelector(state, modalId));
  const isEndDue = useRef(false);
  const wasOnScreen = useRef(false);

  // Opened from there it would push aside the modal that it lives in, and vanish with it.
  if (__DEV__ && isVisible && isInModal)
    throw new Error('A Modal stands among the children of another one: draw it beside that one.');

  const reportEnd = () => {
    isEndDue.current = false;
    wasOnScreen.current = false;
    onModalHide?.();
  };

  const register = useEffectEvent(() => {
    const { isNotice } = settings;
    dispatch(addToStack({ modalId, isVisibleProp: isVisible, ...(isNotice && { isNotice }) }));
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

  const isOnScreen = mayShow || isShown;
  const tellIfGone = useEffectEvent(() => {
    // Pushed aside during its entrance, a modal makes way at once: no exit tells of it.
    if (wasOnScreen.current && !isOnScreen && isEndDue.current) reportEnd();
    wasOnScreen.current = isOnScreen;
  });
  useEffect(() => tellIfGone(), [isOnScreen]);

  if (!isOnScreen) return null;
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
