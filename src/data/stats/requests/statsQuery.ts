import { VesksApi } from '@/core/http/vesksApi';
import { pathId } from '@/data/content/vesks/veskApi';
import type {
  Cursor,
  EAggregatedFields,
  ESharedWithFilter,
  ESortBy,
  ESortingDirection,
} from '@/data/stats/statsRecords';

/** All that a request of the statistics may say. */
export interface StatsQuery {
  orgId: number;
  veskIds?: number[];
  attributeValueIds?: number[];
  searchAttributeValue?: string;
  sharedWith?: ESharedWithFilter[];
  answerIds?: number[];
  aggregatedFields?: EAggregatedFields[];
  allowedDataOnly?: boolean;
  next?: Cursor;
  sortBy?: ESortBy;
  sortDirection?: ESortingDirection;
  pageSize?: number;
}

/** Lists go out as JSON under one key; an empty one is left out. */
const listParam = (list?: (number | string)[]) => (list?.length ? JSON.stringify(list) : undefined);

export const statsParams = (query: StatsQuery) => ({
  vesk_ids: listParam(query.veskIds),
  attribute_value_ids: listParam(query.attributeValueIds),
  search_attribute_value: query.searchAttributeValue,
  shared_with: listParam(query.sharedWith),
  answer_ids: listParam(query.answerIds),
  aggregated_fields: listParam(query.aggregatedFields),
  // The key stands only for organizations whose statistics are restricted.
  allowed_data_only: query.allowedDataOnly || undefined,
  next: query.next || undefined,
  sort_by: query.sortBy,
  sort_direction: query.sortDirection,
  page_size: query.pageSize,
});

export const getAnalytics = <Answer>(path: string, query: StatsQuery, more?: object) =>
  VesksApi.get<Answer>(`analytics/${pathId(query.orgId)}/${path}/`, {
    params: { ...statsParams(query), ...more },
  });
