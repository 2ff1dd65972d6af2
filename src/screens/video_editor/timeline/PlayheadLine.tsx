import { useRef, type CSSProperties, type RefObject } from 'react';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';
import { HEADS_WIDTH, LEAD, RULER_HEIGHT } from './timelineLayout';

interface Props {
  scroller: RefObject<HTMLDivElement | null>;
  scale: number;
}

/** Moves by itself while the film plays; the timeline turns its pages after it. */
export function PlayheadLine({ scroller, scale }: Props) {
  const line = useRef<HTMLDivElement>(null);
  useFollowPlayhead((seconds, isPlaying) => {
    line.current!.style.setProperty('--at', String(seconds));
    const page = scroller.current;
    if (!isPlaying || !page) return;
    const at = seconds * scale + LEAD - page.scrollLeft;
    const width = page.clientWidth - HEADS_WIDTH;
    if (at > width || at < 0) page.scrollTo({ left: seconds * scale - width * 0.1 });
  });
  return (
    <div
      ref={line}
      className="tl-playhead"
      data-testid="timeline-playhead"
      style={{ '--at': 0, top: -RULER_HEIGHT, bottom: 0 } as CSSProperties}
    />
  );
}
