/** Sums of times meet again: neighbours that touch still do after a shift and back. */
export const roundSeconds = (seconds: number) => Math.round(seconds * 1e6) / 1e6;
