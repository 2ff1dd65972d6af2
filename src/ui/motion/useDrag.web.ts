import { useRef, type PointerEvent } from 'react';
import type { ViewProps } from 'react-native';
import type { DragHandlers } from './dragHandlers';

export function useDrag({ onStart, onMove, onEnd }: DragHandlers): ViewProps {
  const start = useRef<{ x: number; y: number } | null>(null);
  const end = () => {
    if (start.current) onEnd?.();
    start.current = null;
  };
  const handlers = {
    onPointerDown(event: PointerEvent) {
      if (event.button !== 0) return;
      // A handle within something that is dragged too keeps the press.
      event.stopPropagation();
      event.currentTarget.setPointerCapture(event.pointerId);
      start.current = { x: event.clientX, y: event.clientY };
      onStart?.();
    },
    onPointerMove(event: PointerEvent) {
      if (!start.current) return;
      onMove(event.clientX - start.current.x, event.clientY - start.current.y);
    },
    onPointerUp: end,
    onPointerCancel: end,
  };
  return handlers as object;
}
