interface VideoMeta {
  /** Megabytes. */
  size?: number;
  /** Seconds. */
  duration?: number;
}

/** How long a step took: in ms, and for each megabyte and second of the video where known. */
export const durations = (
  step: string,
  ms: number,
  { size, duration }: VideoMeta = {},
): Record<string, number> => ({
  [`${step}Ms`]: ms,
  ...(size && { [`${step}MsPerMb`]: ms / size }),
  ...(duration && { [`${step}MsPerSec`]: ms / duration }),
});
