import { useEffect, useId } from 'react';
import type { PressableProps } from 'react-native';
import { isWeb } from '@/platform/os';
import { elementOf } from '@/platform/page/elementOf';
import { sharedValue } from '@/platform/lifecycle/sharedValue';

export interface Hint {
  id: string;
  text: string;
  /** What does the same on the keyboard. */
  keys?: string;
  /** Of what the hint explains, in the window. */
  anchor: DOMRect;
}

/** Long enough to pass over a row of buttons without a flicker, ms. */
const PATIENCE = 450;

/** There is one hint at most. */
export const shownHint = sharedValue<Hint | null>(null);
let timer: ReturnType<typeof setTimeout> | undefined;
let hiddenAt = 0;

function hideHint(id: string) {
  if (shownHint.get()?.id !== id) return;
  shownHint.set(null);
  hiddenAt = Date.now();
}

/** What a button needs to explain itself to a resting mouse and to the keyboard's focus. */
export function useHint(text: string, keys?: string) {
  const { ask, hide } = useAsking({ text, keys });
  if (!isWeb) return undefined;
  return {
    onHoverIn: event => ask(elementOf<Element>(event.currentTarget), PATIENCE),
    onHoverOut: hide,
    onFocus: event => {
      const element = elementOf<Element>(event.currentTarget);
      if (element.matches(':focus-visible')) ask(element, 0);
    },
    onBlur: hide,
    onPressIn: hide,
  } satisfies Pick<PressableProps, 'onHoverIn' | 'onHoverOut' | 'onFocus' | 'onBlur' | 'onPressIn'>;
}

/** The same for a drawing that is no button. */
export function useDrawingHint(text: string) {
  const { ask, hide } = useAsking({ text });
  if (!isWeb) return undefined;
  const onMouseEnter = (event: MouseEvent) => ask(event.currentTarget as Element, PATIENCE);
  return { onMouseEnter, onMouseLeave: hide };
}

function useAsking(hint: Pick<Hint, 'text' | 'keys'>) {
  const id = useId();
  const hide = () => {
    clearTimeout(timer);
    hideHint(id);
  };
  const ask = (element: Element, patience: number) => {
    clearTimeout(timer);
    const anchor = element.getBoundingClientRect();
    // Who has read one hint gets the next one at once.
    const wait = Date.now() - hiddenAt < PATIENCE ? 0 : patience;
    timer = setTimeout(() => shownHint.set({ ...hint, id, anchor }), wait);
  };
  useEffect(() => () => hideHint(id), [id]);
  return { ask, hide };
}
