import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOverlayList, type OverlayList } from '@/ui/overlays/overlayList';
import type { OpenTooltip } from './openTooltip';
import type { Size } from './placeTooltip';
import { TooltipBubble } from './TooltipBubble';

export function TooltipLayer({ tooltips }: { tooltips: OverlayList<OpenTooltip> }) {
  const open = useOverlayList(tooltips);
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
