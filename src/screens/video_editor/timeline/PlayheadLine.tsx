import { useRef, type CSSProperties, type RefObject } from 'react';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';
import { LEAD, RULER_HEIGHT } from './timelineLayout';

interface Props {
  scroller: RefObject<HTMLDivElement | null>;
  scale: number;
  /** Of what is in sight, in pixels. */
  width: number;
}

/** Moves by itself while the film plays; the timeline turns its pages after it. */
export function PlayheadLine({ scroller, scale, width }: Props) {
  const line = useRef<HTMLDivElement>(null);
  useFollowPlayhead((seconds, isPlaying) => {
    const page = scroller.current;
    // Read before anything is changed: else the page is laid out for it in every frame.
    const at = seconds * scale + LEAD - (page?.scrollLeft ?? 0);
    line.current!.style.setProperty('--at', String(seconds));
    // Under the pointer the playhead is where that wants it.
    if (page && (at > width || at < 0) && (isPlaying || !page.matches(':active'))) {
      page.scrollTo({ left: seconds * scale - width * 0.1 });
    }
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
