import { useLayoutEffect, useRef } from 'react';

interface Props {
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
export function Painted({ width, height, density, paint }: Props) {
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
