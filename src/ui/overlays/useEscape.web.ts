import { useEffect } from 'react';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';

// The overlay opened last is asked first, and only that one.
const overlays: Array<() => void> = [];

/** Also called by fields, which keep the keys pressed in them to themselves. */
export function pressEscape(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
  event.preventDefault();
  overlays.at(-1)?.();
}

/** The drawer navigator listens for the end of the press, and would close as well. */
function keepToOverlays(event: KeyboardEvent) {
  if (event.key === 'Escape') event.stopPropagation();
}

function setIsListening(isListening: boolean) {
  const change = isListening ? 'addEventListener' : 'removeEventListener';
  document[change]('keydown', pressEscape as EventListener);
  document[change]('keyup', keepToOverlays as EventListener, { capture: true });
}

/** Lets the Escape key leave an overlay for as long as it is mounted. */
export function useEscape(leave: (() => void) | undefined) {
  const press = useEffectEvent(() => leave?.());
  useEffect(() => {
    const overlay = () => press();
    if (overlays.length === 0) setIsListening(true);
    overlays.push(overlay);
    return () => {
      overlays.splice(overlays.indexOf(overlay), 1);
      if (overlays.length === 0) setIsListening(false);
    };
  }, []);
}
