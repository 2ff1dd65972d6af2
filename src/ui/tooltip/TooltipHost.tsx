import { createContext, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createOverlayList, type OverlayList } from '@/ui/overlays/overlayList';
import type { OpenTooltip } from './openTooltip';
import type { Size } from './placeTooltip';
import { TooltipBubble } from './TooltipBubble';

function TooltipLayer({ tooltips }: { tooltips: OverlayList<OpenTooltip> }) {
  const open = tooltips.use();
  const ref = useRef<View>(null);
  const [size, setSize] = useState<Size>();
  if (open.length === 0) return null;
  return (
    <View
      ref={ref}
      collapsable={false}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {size &&
        open.map(tooltip => (
          <TooltipBubble key={tooltip.id} tooltip={tooltip} layer={ref} layerSize={size} />
        ))}
    </View>
  );
}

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
