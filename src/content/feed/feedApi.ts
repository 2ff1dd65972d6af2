/*
 * Asks for one feed page, with the request as body.
 */
import { VesksApi } from '@/app/core/http/vesksApi';
import type { FeedPage, FeedRequest } from '@/content/records/feedRecords';

export const getFeed = (body: FeedRequest) => VesksApi.post<FeedPage>('/feed/', body);
