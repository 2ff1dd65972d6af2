import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { DataSet } from '../../../types/data_set';
import type { ModalAnimation } from './modalAnimations';

export type SwipeDirection = 'up' | 'down';

/** What an owner may say about the look and the exits of its modal. Times are in ms. */
export interface ModalSettings {
  children?: ReactNode;
  /** Lays out the full-screen box around the children, which centres them from top to bottom. */
  style?: StyleProp<ViewStyle>;
  /** What screen readers call the dialog. */
  accessibilityLabel?: string;
  isFullScreen?: boolean;
  /** Tells something and asks nothing: it waits for other modals, and whoever types goes on. */
  isNotice?: boolean;

  /** Sheets slide up from the bottom (the default), cards zoom or fade. */
  animationIn?: ModalAnimation;
  /** Without it the content goes the way it came. */
  animationOut?: ModalAnimation;
  animationInTiming?: number;
  animationOutTiming?: number;

  backdropOpacity?: number;
  backdropTransitionOutTiming?: number;
  /** Takes the place of the backdrop, its presses included. */
  customBackdrop?: ReactNode;

  /** Without a handler a press on the backdrop does nothing. */
  onBackdropPress?: () => void;
  /** The back key and the Escape key; they do what the backdrop does unless it is given. */
  onBackButtonPress?: () => void;
  /** Swipes start on a `ModalSwipeArea` among the children. */
  swipeDirection?: SwipeDirection | readonly SwipeDirection[];
  onSwipeComplete?: (swipe: { swipingDirection: SwipeDirection }) => void;
}

export interface PresentedModal extends ModalSettings {
  id: number;
  isVisible: boolean;
  /** Its entrance has ended. */
  isSettled: boolean;
  dataSet?: DataSet;
}

const ENTRANCE_MS = 260;
const EXIT_MS = 200;

/** How long content and backdrop take to come and to go, in ms. */
export function modalTimes(settings: ModalSettings) {
  const { animationInTiming: contentIn = ENTRANCE_MS, animationOutTiming: contentOut = EXIT_MS } =
    settings;
  const { backdropTransitionOutTiming: backdropOut = contentOut } = settings;
  return {
    content: { in: contentIn, out: contentOut },
    backdrop: { in: contentIn, out: backdropOut },
    entrance: contentIn,
    exit: Math.max(contentOut, backdropOut),
  };
}
