import { useState } from 'react';

/** A choice that starts over whenever the saved value changes. */
export function useSetting(saved: boolean) {
  const [isOn, setIsOn] = useState(saved);
  const [lastSaved, setLastSaved] = useState(saved);
  if (saved !== lastSaved) {
    setLastSaved(saved);
    setIsOn(saved);
  }
  return [isOn, setIsOn] as const;
}
