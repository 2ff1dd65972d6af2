import type { FeedRequest } from '@/data/content/records/feedRecords';
import type { FeedState } from './feedSlice';

export const PAGE_SIZE = 15;

export function toFeedRequest(feed: FeedState, organization: number, page: number): FeedRequest {
  const { types, creatorIds, searchStr, sortField, sortDirection } = feed;
  return {
    filters: {
      organization,
      type: types,
      ...(creatorIds ? { creatorIds } : {}),
      ...(searchStr ? { search: searchStr } : {}),
    },
    sort: { field: sortField, direction: sortDirection },
    pagination: true,
    page,
    page_size: PAGE_SIZE,
  };
}
