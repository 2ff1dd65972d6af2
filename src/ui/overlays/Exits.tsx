import { useEffect } from 'react';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEscape } from './useEscape';

/** While it is mounted, Escape and the back key leave what is open. */
export function Exits({ onLeave }: { onLeave: () => void }) {
  useEscape(onLeave);
  const pressBack = useEffectEvent(() => {
    onLeave();
    return true;
  });
  useEffect(() => onBackPress(() => pressBack()), []);
  return null;
}
