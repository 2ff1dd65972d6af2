import { useEffect } from 'react';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { PresentedModal } from './modalSettings';

/** The ways out that don't belong to the modal's own content, each only if its owner gave it. */
export function useModalExits(modal: PresentedModal) {
  const { isVisible, isSettled, onBackdropPress, onBackButtonPress = onBackdropPress } = modal;

  const pressBack = useEffectEvent(() => {
    if (isVisible) onBackButtonPress?.();
    return true; // Back never reaches the screen behind a modal.
  });
  useEffect(() => onBackPress(() => pressBack()), []);

  return {
    escape: onBackButtonPress,
    // The second tap of a double tap on the opening button lands on the backdrop.
    pressBackdrop: isSettled ? onBackdropPress : undefined,
  };
}
