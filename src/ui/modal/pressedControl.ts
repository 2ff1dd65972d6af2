import { getDialogOpener } from './focusBehindModals.web';

const CONTROLS = 'button, a, [role=button], [role=menuitem], [role=radio], [role=link], [role=tab]';

let pressed: Element | null = null;

// Not every browser gives the focus to a button that the mouse presses.
const remember = ({ target }: Event) => void (pressed = (target as Element).closest(CONTROLS));
document.addEventListener('pointerdown', remember, { capture: true });

/** In browsers: what the user pressed last, by mouse, finger or keyboard. */
export function getPressedControl(): Element | null {
  const focused = document.activeElement?.closest(CONTROLS);
  const control = focused ?? pressed;
  // A button of a dialog goes with it.
  const lasting = control?.closest('[aria-modal]') ? getDialogOpener() : control;
  return lasting?.isConnected && lasting.matches(CONTROLS) ? lasting : null;
}
