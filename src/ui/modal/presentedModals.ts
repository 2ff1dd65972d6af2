import { rememberFocus } from './focusBehindModals';
import type { PresentedModal } from './modalSettings';

// What the host draws. Outside the store, since it holds elements; the order of modals is the
// store's, so there is at most one here, or two for the moment in which one replaces the other.
let presented: readonly PresentedModal[] = [];
const listeners = new Set<() => void>();

function change(next: readonly PresentedModal[]) {
  presented = next;
  listeners.forEach(listener => listener());
}

export function presentModal(modal: PresentedModal) {
  if (presented.length === 0) rememberFocus();
  const isNew = !presented.some(({ id }) => id === modal.id);
  change(isNew ? [...presented, modal] : presented.map(old => (old.id === modal.id ? modal : old)));
}

export function dismissModal(id: number) {
  change(presented.filter(modal => modal.id !== id));
}

export function subscribeToModals(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const getPresentedModals = () => presented;
