const MINUTE_MS = 60_000;

/** Demo records are as old as they say, whenever the scenario is filled in. */
export const minutesAgo = (minutes: number) =>
  new Date(Date.now() - minutes * MINUTE_MS).toISOString();

export const daysAgo = (days: number) => minutesAgo(days * 24 * 60);
