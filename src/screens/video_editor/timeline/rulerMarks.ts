import { formatSeconds } from '../frame/formatSeconds';

/** Between two labels, in seconds, with the marks between them. */
const steps = [
  [0.1, 5],
  [0.5, 5],
  [1, 5],
  [2, 4],
  [5, 5],
  [10, 5],
  [15, 3],
  [30, 6],
  [60, 6],
  [120, 4],
  [300, 5],
  [600, 5],
] as const;

/** Labels stand at least this far apart, in pixels. */
const ROOM = 64;

interface RulerMark {
  seconds: number;
  /** Only some marks have one. */
  label?: string;
}

/** What the ruler shows between two seconds, at a scale in pixels per second. */
export function getRulerMarks(from: number, to: number, scale: number): RulerMark[] {
  const [step, parts] = steps.find(([seconds]) => seconds * scale >= ROOM) ?? steps.at(-1)!;
  const marks: RulerMark[] = [];
  const first = Math.max(0, Math.floor((from / step) * parts));
  for (let index = first; (index * step) / parts <= to; index += 1) {
    const seconds = (index * step) / parts;
    marks.push({
      seconds,
      ...(index % parts === 0 && { label: formatSeconds(seconds, step < 1 ? 1 : 0) }),
    });
  }
  return marks;
}
