import { readFileSync } from 'node:fs';
import { runTool } from '../runTool.ts';

export interface FeedPageFigures {
  /** Of one page of 15 entries into a store that holds 3,000, from the request to the last change. */
  ms: number;
  /** Results of selectors that changed with it, of all entries and the list itself. */
  changed: number;
  /** The same when all entries of the page were known. */
  changedByKnownPage: number;
}

/** Runs in Jest, which stands in for the phone's modules that the store loads. */
export async function measureFeedPage(): Promise<FeedPageFigures> {
  const file = '.local/feedPage.json';
  const { code, output } = await runTool(
    ['jest', '--testMatch', '<rootDir>/scripts/bench/feedPage.bench.ts'],
    { env: { FIGURES: file } },
  );
  if (code !== 0) throw new Error(output);
  return JSON.parse(readFileSync(file, 'utf8')) as FeedPageFigures;
}
