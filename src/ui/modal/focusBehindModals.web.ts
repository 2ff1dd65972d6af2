import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { elementOf } from '@/platform/page/elementOf';
import { presentedModals } from './presentedModals';

let opener: HTMLElement | null = null;
let fieldsBefore: HTMLElement[] = [];
let screenBefore = '';

const screenNow = () => getCurrentRoutes().join('/');

/** Those that take the focus as soon as they are there. */
const findFields = () => [...document.querySelectorAll<HTMLElement>('[data-autofocus]')];

/** To be called before the modal is drawn: it may take the focus while it is being drawn. */
export function rememberFocus() {
  const focused = document.activeElement as HTMLElement | null;
  const isNothing = !focused || focused === document.body;
  if (!isNothing && !focused.closest('[aria-modal]')) opener = focused;
  fieldsBefore = findFields();
  screenBefore = screenNow();
}

/** What opened the dialogs that are on screen, or just on their way out. */
export const getDialogOpener = () => opener;

function giveFocusBack() {
  // A dialog that follows at once has the same opener.
  if (presentedModals.get().some(({ isNotice }) => !isNotice)) return;
  const isFree = !document.activeElement || document.activeElement === document.body;
  // A screen that was opened from the modal came too early for its field to take the focus.
  const newField = findFields().find(field => !fieldsBefore.includes(field));
  // A new screen has a heading for it.
  const next = newField ?? (screenNow() === screenBefore ? opener : null);
  if (isFree && next?.isConnected) next.focus({ preventScroll: true });
  opener = null;
}

/** Keeps clicks, Tab and screen readers away from what lies behind an open modal. */
export function useBehindModals(isCovered: boolean) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    elementOf(ref.current).inert = isCovered;
  }, [isCovered]);
  // Not in the layout effect: React itself restores the focus right after it.
  useEffect(() => (isCovered ? giveFocusBack : undefined), [isCovered]);
  return { ref };
}
