import { EFeedSortField, ESortDirection } from '@/data/content/records/feedRecords';

/** The first one is the default. The labels are keys of `filterPannel`. */
export const sortOptions = [
  { label: 'newestFirst', field: EFeedSortField.created_at, direction: ESortDirection.desc },
  { label: 'name', field: EFeedSortField.subject, direction: ESortDirection.asc },
] as const;
