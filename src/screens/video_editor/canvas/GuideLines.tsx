import { editorTones } from '../kit/editorTones';
import { shownGuides } from './canvasState';

/** The lines that what is moved has just met. */
export const GuideLines = ({ scale }: { scale: number }) =>
  shownGuides.use().map(({ axis, at }) => (
    <div
      key={axis}
      style={{
        position: 'absolute',
        pointerEvents: 'none',
        background: editorTones.guide,
        ...(axis === 'x'
          ? { left: Math.round(at * scale), width: 1, top: -9, bottom: -9 }
          : { top: Math.round(at * scale), height: 1, left: -9, right: -9 }),
      }}
    />
  ));
