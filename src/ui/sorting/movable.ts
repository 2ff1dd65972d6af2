import type { AccessibilityActionEvent } from 'react-native';
import { inBrowser } from '@/platform/os';

/** Up by one place, or down. */
export type Steps = -1 | 1;

/** For the view by which something is dragged: arrow keys and screen readers move it as well. */
export const movable = (label: string, onMove: (steps: Steps) => void) => ({
  accessible: true,
  focusable: true,
  // Browsers take an adjustable for a slider with a value.
  accessibilityRole: inBrowser ? ('button' as const) : ('adjustable' as const),
  accessibilityLabel: label,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    onMove(nativeEvent.actionName === 'increment' ? -1 : 1),
  ...(inBrowser && {
    tabIndex: 0 as const,
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'ArrowUp' && event.key !== 'ArrowDown') return;
      event.preventDefault();
      onMove(event.key === 'ArrowUp' ? -1 : 1);
    },
  }),
});
