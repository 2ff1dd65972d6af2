import { useEffect, type RefObject } from 'react';

/** In ms. */
const DOUBLE_CLICK = 500;

const takesFocus = ({ target }: Event) =>
  (target as Element).closest('input, textarea, [role=dialog]') !== null;

/**
 * What the mouse presses takes no focus, and a field that was written in is left: after a click all keys are
 * the film's again, and no ring appears with the next one.
 */
export function useFocusByKeysOnly(editor: RefObject<unknown>) {
  useEffect(() => {
    const element = editor.current as HTMLElement;
    const controller = new AbortController();
    const { signal } = controller;
    let last: Event | undefined;
    // What was written counts before the press does anything.
    const leaveField = (event: Event) => {
      const isSecondHalf =
        event.target === last?.target && event.timeStamp - last.timeStamp < DOUBLE_CLICK;
      last = event;
      // The first half may have added a text, which one is about to write.
      if (!isSecondHalf && !takesFocus(event))
        (document.activeElement as HTMLElement | null)?.blur();
    };
    const keepFocus = (event: Event) => {
      if (!takesFocus(event)) event.preventDefault();
    };
    element.addEventListener('pointerdown', leaveField, { signal, capture: true });
    element.addEventListener('mousedown', keepFocus, { signal });
    return () => controller.abort();
  }, [editor]);
}
