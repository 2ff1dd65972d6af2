import { createContext, useState, type ReactNode } from 'react';
import { createOverlayList, type OverlayList } from '@/ui/overlays/overlayList';
import type { OpenTooltip } from './openTooltip';
import { TooltipLayer } from './TooltipLayer';

export const TooltipHostContext = createContext<OverlayList<OpenTooltip> | undefined>(undefined);

/**
 * Draws the bubbles of the tooltips among its children over them, and over nothing else: those of a
 * screen lie under a dialog, those of the dialog above it.
 */
export function TooltipHost({ children }: { children: ReactNode }) {
  const [tooltips] = useState(() => createOverlayList<OpenTooltip>());
  return (
    <TooltipHostContext value={tooltips}>
      {children}
      <TooltipLayer tooltips={tooltips} />
    </TooltipHostContext>
  );
}
