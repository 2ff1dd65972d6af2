import { useEffect, useEffectEvent } from 'react';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEscape } from '../overlays/useEscape';
import type { OpenTooltip } from './openTooltip';

/** Escape and the back key close a bubble that could be closed by hand. */
export function useTooltipExits({ hide, withCloseIcon, disableBackgroundClose }: OpenTooltip) {
  const leave = disableBackgroundClose ? undefined : hide;
  useEscape(leave ?? (withCloseIcon ? hide : undefined));
  const pressBack = useEffectEvent(() => {
    leave?.();
    return leave !== undefined;
  });
  useEffect(() => onBackPress(() => pressBack()), []);
  return leave;
}
