import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import { paintedShapeSize, paintShape } from '@/data/video_editor/look/paintShape';
import { paintedTextSize, paintText } from '@/data/video_editor/look/paintText';
import { getTextContext } from './measureText';
import { useLayoutEffect, useRef } from 'react';

interface Props {
  type: 'text' | 'shape';
  look: ItemLook;
  density: number;
}

export const PaintedItem = ({ type, look, density }: Props) =>
  type === 'text' ? (
    <Painted
      {...paintedTextSize(getTextContext(), look)}
      density={density}
      paint={context => paintText(context, look)}
    />
  ) : (
    <Painted
      {...paintedShapeSize(look)}
      density={density}
      paint={context => paintShape(context, look)}
    />
  );

interface PaintedProps {
  /** In pixels of the frame. */
  width: number;
  height: number;
  /** Pixels of the screen for one of the frame. */
  density: number;
  /** Draws around the context's origin, which is the middle. */
  paint: (context: CanvasRenderingContext2D) => void;
}

/** Larger canvases cost more memory than an eye gains by them. */
const MOST_PIXELS = 4096;

/** A drawing as sharp as the screen, by the code that also draws the finished film. */
function Painted({ width, height, density, paint }: PaintedProps) {
  const ref = useRef<HTMLCanvasElement>(null);
  const scale = Math.min(density, MOST_PIXELS / Math.max(width, height));

  useLayoutEffect(() => {
    const canvas = ref.current!;
    // Also clears it.
    canvas.width = Math.max(Math.ceil(width * scale), 1);
    canvas.height = Math.max(Math.ceil(height * scale), 1);
    const context = canvas.getContext('2d')!;
    // Up to the very edge: whole pixels are a little more than asked for.
    context.scale(canvas.width / width, canvas.height / height);
    context.translate(width / 2, height / 2);
    paint(context);
  });

  return (
    <canvas
      ref={ref}
      style={{
        position: 'absolute',
        left: `calc(50% - ${width / 2}px)`,
        top: `calc(50% - ${height / 2}px)`,
        width,
        height,
        pointerEvents: 'none',
      }}
    />
  );
}
