import { useRef } from 'react';
import type { InputRef } from '@/ui/text/Input';

/** Phones report a filled-in text like a typed one. */
export function useAutofilled() {
  return [useRef<InputRef>(null), false] as const;
}
