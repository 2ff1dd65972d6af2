import type { TextRef } from './BaseText';

/** Those that are there, in the order in which they came, with the time of it. */
const headings = new Map<TextRef, number>();

export function keepHeading(heading: TextRef) {
  headings.set(heading, Date.now());
  return () => void headings.delete(heading);
}

export const isHeadingShown = (heading: TextRef) => headings.has(heading);

/** The first one that has come since. */
export const findHeadingSince = (time: number) => [...headings].find(([, at]) => at >= time)?.[0];
