import { useEffect, useRef, useState } from 'react';

/** A tap on a button takes the focus from the field first: the button has to last as long. */
const GRACE_MS = 300;

/** Whether a row has the focus, or had it a moment ago. */
export function useRecentFocus() {
  const [isFocused, setIsFocused] = useState(false);
  const [isRecent, setIsRecent] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    isFocused,
    isRecent,
    onFocus() {
      clearTimeout(timer.current);
      setIsFocused(true);
      setIsRecent(true);
    },
    onBlur() {
      clearTimeout(timer.current);
      setIsFocused(false);
      timer.current = setTimeout(() => setIsRecent(false), GRACE_MS);
    },
  };
}
