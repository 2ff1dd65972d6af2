import { askEarly } from '@/core/http/askEarly';
import { VesksApi } from '@/core/http/vesksApi';
import type { FeedPage, FeedRequest } from '@/data/content/records/feedRecords';

export const getFeed = (body: FeedRequest) =>
  VesksApi.post<FeedPage>('/feed/', body, { adapter: askEarly });
