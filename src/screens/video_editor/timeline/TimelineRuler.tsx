import { useEffect, useRef, type PointerEvent, type RefObject } from 'react';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { fontFamilies } from '@/ui/theme/theme';
import { useEditorStore } from '../edits/editorStore';
import { seek } from '../edits/playback';
import { editorTones } from '../kit/editorTones';
import { followPointer } from '../kit/followPointer';
import { getRulerMarks } from './rulerMarks';
import { HEADS_WIDTH, LEAD, locate, RULER_HEIGHT, type TimelineParts } from './timelineLayout';

interface Props {
  scroller: RefObject<HTMLDivElement | null>;
  scale: number;
  /** Of what is in sight, in pixels. */
  width: number;
  getParts: () => TimelineParts;
}

/** Seconds along the film; a press or a drag puts the playhead there. */
export function TimelineRuler({ scroller, scale, width, getParts }: Props) {
  const store = useEditorStore();
  const canvas = useRef<HTMLCanvasElement>(null);
  const draw = useEffectEvent(() => {
    if (canvas.current && scroller.current) {
      drawMarks(canvas.current, (scroller.current.scrollLeft - LEAD) / scale, scale, width);
    }
  });
  useEffect(() => {
    draw();
  }, [scale, width]);
  useEffect(() => {
    const element = scroller.current!;
    element.addEventListener('scroll', draw, { passive: true });
    void document.fonts.ready.then(draw);
    return () => element.removeEventListener('scroll', draw);
  }, [scroller]);

  const press = (event: PointerEvent) => {
    if (event.button !== 0) return;
    event.preventDefault();
    const go = (to: { clientX: number; clientY: number }) =>
      seek(store, locate(getParts(), scale, to).seconds);
    go(event);
    followPointer(event.nativeEvent, {
      onMove: (_dx, _dy, moved) => go(moved),
      onEnd: () => undefined,
      onCancel: () => undefined,
    });
  };
  return (
    <div className="tl-ruler" data-testid="timeline-ruler" onPointerDown={press}>
      <canvas ref={canvas} style={{ position: 'sticky', left: HEADS_WIDTH, display: 'block' }} />
    </div>
  );
}

function drawMarks(canvas: HTMLCanvasElement, from: number, scale: number, width: number) {
  const sharpness = devicePixelRatio;
  canvas.width = width * sharpness;
  canvas.height = (RULER_HEIGHT - 1) * sharpness;
  canvas.style.width = `${width}px`;
  canvas.style.height = `${RULER_HEIGHT - 1}px`;
  const context = canvas.getContext('2d')!;
  context.scale(sharpness, sharpness);
  context.font = `11px ${fontFamilies.GilroyMedium}`;
  context.fillStyle = editorTones.quietText;
  // A label that begins before the edge is still seen.
  for (const { seconds, label } of getRulerMarks(from - 40 / scale, from + width / scale, scale)) {
    const x = Math.round((seconds - from) * scale);
    const height = label ? 8 : 4;
    context.fillRect(x, RULER_HEIGHT - 1 - height, 1, height);
    // Beside the playhead's knob, should that stand there.
    if (label) context.fillText(label, x + 8, 14);
  }
}
