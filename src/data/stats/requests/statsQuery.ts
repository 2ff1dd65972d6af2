import type { ESharedWithFilter } from '@/data/stats/statsRecords';

/** What most requests of the statistics say. */
export interface StatsScope {
  orgId: number;
  veskIds: number[];
  allowedDataOnly?: boolean;
}

export interface StatsFilters {
  attributeValueIds?: number[];
  sharedWith?: ESharedWithFilter[];
}

/** Lists go out as JSON under one key; an empty one is left out. */
export const listParam = (list?: (number | string)[]) =>
  list?.length ? JSON.stringify(list) : undefined;

/** The key stands only for organizations whose statistics are restricted. */
export const flagParam = (flag?: boolean) => flag || undefined;
