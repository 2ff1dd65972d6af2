import { useEffect, useRef } from 'react';
import type { TooltipMethods } from '@/ui/tooltip/Tooltip';

const SHOWN_MS = 3000;

/** A bubble that goes by itself. */
export function useHint() {
  const methodsRef = useRef<TooltipMethods>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const show = () => {
    methodsRef.current?.show();
    // Further presses don't keep it longer.
    timer.current ??= setTimeout(() => {
      timer.current = undefined;
      methodsRef.current?.hide();
    }, SHOWN_MS);
  };
  return { methodsRef, show };
}
