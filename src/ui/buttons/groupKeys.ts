import { getIsRtl } from '@/core/texts/i18n';

/** What holds the controls of a role together; without it they stand side by side. */
const GROUPS: Record<string, string> = {
  radio: '[role="radiogroup"]',
  tab: '[role="tablist"]',
  menuitem: '[role="menu"]',
};

export const isInGroup = (role = '') => Object.hasOwn(GROUPS, role);

function groupOf(element: HTMLElement, role: string) {
  const group = element.closest(GROUPS[role]) ?? element.parentElement ?? element;
  const all = [...group.querySelectorAll<HTMLElement>(`[role="${role}"]`)];
  return all.filter(each => !each.matches('[aria-disabled="true"]'));
}

function stepOf(key: string) {
  const forward = getIsRtl() ? 'ArrowLeft' : 'ArrowRight';
  if (key === 'ArrowDown' || key === forward) return 1;
  return key.startsWith('Arrow') ? -1 : 0;
}

/** Arrow keys lead from one to the next; to the Tab key all of them are one stop. */
export function moveInGroup(event: KeyboardEvent, role: string) {
  const element = event.currentTarget as HTMLElement;
  const step = stepOf(event.key);
  if (!step && event.key !== 'Tab') return;
  const group = groupOf(element, role);
  if (step) {
    event.preventDefault();
    group.at((group.indexOf(element) + step) % group.length)?.focus();
    return;
  }
  // The browser looks for the next stop right after this.
  const others = group.filter(each => each !== element && each.tabIndex === 0);
  others.forEach(each => (each.tabIndex = -1));
  setTimeout(() => others.forEach(each => (each.tabIndex = 0)));
}

/** Who comes into the group by keys begins at what is chosen. */
export function enterGroup(event: FocusEvent, role: string) {
  const element = event.currentTarget as HTMLElement;
  const group = groupOf(element, role);
  const isInside = group.includes(event.relatedTarget as HTMLElement);
  if (isInside || !element.matches(':focus-visible')) return;
  group.find(each => each.matches('[aria-checked="true"], [aria-selected="true"]'))?.focus();
}
