import type { AccessibilityActionEvent } from 'react-native';
import { i18n } from '@/core/texts/i18n';
import { showAlert } from '@/platform/alert/showAlert';
import { inBrowser } from '@/platform/os';
import { announce } from '@/platform/page/announce';

/** Up by one place, or down. */
export type Steps = -1 | 1;

interface Place {
  /** What the view says that it does. */
  label: string;
  /** Of what it moves. */
  name: string;
  /** From 0. */
  index: number;
  count: number;
  onMove: (steps: Steps) => void;
}

/**
 * For the view by which something is dragged: arrow keys and screen readers move it as well. Some of
 * these keep the arrow keys to themselves, so Enter offers both ways.
 */
export function movable({ label, name, index, count, onMove }: Place) {
  const placeAt = (at: number) => i18n.t('common.place', { name, place: at + 1, count });
  const move = (steps: Steps) => {
    const next = index + steps;
    if (next < 0 || next >= count) return;
    onMove(steps);
    announce(placeAt(next));
  };
  const choose = () =>
    showAlert({
      title: label,
      message: placeAt(index),
      buttons: [
        { text: i18n.t('common.cancel') },
        ...(index > 0 ? [{ text: i18n.t('common.moveUp'), onPress: () => move(-1) }] : []),
        ...(index < count - 1 ? [{ text: i18n.t('common.moveDown'), onPress: () => move(1) }] : []),
      ],
    });
  const keys: Record<string, () => void> = {
    ArrowUp: () => move(-1),
    ArrowDown: () => move(1),
    Enter: choose,
    ' ': choose,
  };

  return {
    accessible: true,
    focusable: true,
    // Browsers take an adjustable for a slider with a value.
    accessibilityRole: inBrowser ? ('button' as const) : ('adjustable' as const),
    accessibilityLabel: label,
    ...(inBrowser
      ? {
          tabIndex: 0 as const,
          onKeyDown(event: KeyboardEvent) {
            if (!(event.key in keys)) return;
            event.preventDefault();
            keys[event.key]();
          },
          // A screen reader's press; that of a mouse counts itself.
          onClick: (event: MouseEvent) => event.detail === 0 && choose(),
        }
      : {
          accessibilityValue: { text: placeAt(index) },
          accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
          onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
            move(nativeEvent.actionName === 'increment' ? -1 : 1),
        }),
  };
}
