import { useRef } from 'react';
import { useDrag } from '@/ui/range_slider/useDrag';
import type { Frame } from './cropFrame';

/** Tells a drag as parts of the picture, and the frame that it began with. */
export function useFrameDrag(
  frame: Frame,
  { width, height }: { width: number; height: number },
  onDrag: (from: Frame, dx: number, dy: number) => void,
) {
  const from = useRef(frame);
  return useDrag({
    onStart: () => {
      from.current = frame;
    },
    onMove: (dx, dy) => onDrag(from.current, dx / width, dy / height),
  });
}
