import { useEffect, useEffectEvent } from 'react';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEscape } from '@/ui/overlays/useEscape';
import { useWheel } from '@/ui/overlays/useWheel';
import type { OpenTooltip } from './openTooltip';

/** Escape, the back key and the wheel close a bubble that could be closed by hand. */
export function useTooltipExits({ hide, withCloseIcon, disableBackgroundClose }: OpenTooltip) {
  const leave = disableBackgroundClose ? undefined : hide;
  useEscape(leave ?? (withCloseIcon ? hide : undefined));
  useWheel(leave);
  const pressBack = useEffectEvent(() => {
    leave?.();
    return leave !== undefined;
  });
  useEffect(() => onBackPress(() => pressBack()), []);
  return leave;
}
