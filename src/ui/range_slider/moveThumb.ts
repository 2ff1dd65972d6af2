export type Range = readonly [start: number, end: number];

interface Track {
  max: number;
  /** The thumbs come no closer. */
  minGap: number;
}

/** The range after one of its ends was moved to a value. */
export function moveThumb([start, end]: Range, thumb: 0 | 1, to: number, track: Track): Range {
  const { max } = track;
  const minGap = Math.min(track.minGap, max);
  return thumb === 0
    ? [Math.max(0, Math.min(to, end - minGap)), end]
    : [start, Math.min(max, Math.max(to, start + minGap))];
}
