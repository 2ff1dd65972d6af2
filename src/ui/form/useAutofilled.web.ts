import { useEffect, useRef, useState } from 'react';
import type { InputRef } from '@/ui/text/Input';
import { elementOf } from '@/platform/page/elementOf';

const CHECKS = [50, 250, 1000];

/**
 * A browser shows the saved e-mail and password as soon as the page is there, but tells the page of
 * them only at the first click: until then the field only looks filled.
 */
export function useAutofilled() {
  const ref = useRef<InputRef>(null);
  const [isAutofilled, setIsAutofilled] = useState(false);
  useEffect(() => {
    const element = elementOf<HTMLElement | null>(ref.current);
    const check = () => setIsAutofilled(element?.matches(':autofill') ?? false);
    const timers = CHECKS.map(after => setTimeout(check, after));
    element?.addEventListener('input', check);
    return () => {
      timers.forEach(clearTimeout);
      element?.removeEventListener('input', check);
    };
  }, []);
  return [ref, isAutofilled] as const;
}
