import type { PressableProps } from 'react-native';
import { inBrowser } from '@/platform/os';

const PRESSED_BY_THE_FRAMEWORK = ['button', 'menuitem', 'link', undefined];

/** In a browser the framework lets the space bar press buttons, but no switches, tabs or options. */
export function pressOnSpace({ accessibilityRole, role, disabled, onPress }: PressableProps) {
  if (!inBrowser || PRESSED_BY_THE_FRAMEWORK.includes(role ?? accessibilityRole)) return undefined;
  return {
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== ' ' || disabled) return;
      event.preventDefault();
      (onPress as (() => void) | undefined)?.();
    },
  };
}
