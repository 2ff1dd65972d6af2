import type { View } from 'react-native';
import { FORM_ID } from './formId';
import { elementOf } from '@/platform/page/elementOf';

/**
 * The button that led to this form is gone, and the focus with it. It moves on to the first empty field;
 * on touch screens, where that would call up the keyboard, to the heading.
 */
export function focusForm(heading: View | null) {
  const element = elementOf<HTMLElement | null>(heading);
  if (!element || document.activeElement !== document.body) return;
  const form = element.closest(`[data-testid="${FORM_ID}"]`);
  const fields = [...(form?.querySelectorAll<HTMLInputElement>('input:not([disabled])') ?? [])];
  const field = fields.find(({ value }) => !value) ?? fields.at(0);
  if (field && !matchMedia('(pointer: coarse)').matches) {
    field.focus({ preventScroll: true });
    return;
  }
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}
