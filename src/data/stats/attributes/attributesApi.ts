import { VesksApi } from '@/core/http/vesksApi';
import { pathId } from '@/data/content/vesks/veskApi';
import type {
  AttributeRecord,
  Cursor,
  DisplayMode,
  EAggregatedFields,
  ESortBy,
  ESortByType,
  ESortingDirection,
  GuestsAttributeData,
} from '@/data/stats/statsRecords';
import {
  flagParam,
  listParam,
  type StatsFilters,
  type StatsScope,
} from '@/data/stats/requests/statsQuery';

const PAGE_SIZE = 10;

/** The server's key for what a tab sorts by. */
export const API_SORT_TYPES_BY_APP_SORT_TYPE: Record<ESortByType, Record<DisplayMode, ESortBy>> = {
  views: { percentage: 'views_percentage', absolute: 'views_absolute' },
  answers: { percentage: 'answers_percentage', absolute: 'answers_absolute' },
  comments: { percentage: 'comments_percentage', absolute: 'comments_absolute' },
};

interface OrganizationAttributesQuery extends StatsFilters {
  orgId: number;
  /** One attribute with a page of its values; else all attributes. */
  attributeId?: number;
  searchAttributeValue?: string;
  veskIds?: number[];
  pageSize?: number;
  next?: Cursor;
}

export const getOrganizationAttributes = ({
  orgId,
  attributeId,
  attributeValueIds,
  searchAttributeValue,
  sharedWith,
  veskIds,
  pageSize = PAGE_SIZE,
  next,
}: OrganizationAttributesQuery) => {
  const one = attributeId === undefined ? '' : `${pathId(attributeId)}/`;
  return VesksApi.get<{ attributes: AttributeRecord[]; next?: Cursor }>(
    `organization/${pathId(orgId)}/attribute_title/${one}`,
    {
      params: {
        attribute_value_ids: listParam(attributeValueIds),
        search_attribute_value: searchAttributeValue,
        vesk_ids: listParam(veskIds),
        page_size: pageSize,
        shared_with: listParam(sharedWith),
        next: next ?? undefined,
      },
    },
  );
};

interface BreakdownQuery extends StatsScope, StatsFilters {
  attributeId: number;
  aggregatedFields: EAggregatedFields[];
  answerIds?: number[];
  next?: Cursor;
  sortBy: ESortBy;
  sortDirection: ESortingDirection;
  pageSize?: number;
}

/** What the learners did, by the values of one attribute. */
export const getAnalyticsAttributes = (query: BreakdownQuery) =>
  VesksApi.get<{ attributes: AttributeRecord[]; next: Cursor }>(
    `analytics/${pathId(query.orgId)}/attribute_title/${pathId(query.attributeId)}/`,
    {
      params: {
        vesk_ids: listParam(query.veskIds),
        attribute_value_ids: listParam(query.attributeValueIds),
        aggregated_fields: listParam(query.aggregatedFields),
        answer_ids: listParam(query.answerIds),
        shared_with: listParam(query.sharedWith),
        allowed_data_only: flagParam(query.allowedDataOnly),
        next: query.next ?? undefined,
        sort_by: query.sortBy,
        sort_direction: query.sortDirection,
        page_size: query.pageSize ?? PAGE_SIZE,
      },
    },
  );

export const getGuestsAttribute = ({
  orgId,
  veskIds,
  aggregatedFields,
  answerIds,
  allowedDataOnly,
}: StatsScope & Pick<BreakdownQuery, 'aggregatedFields' | 'answerIds'>) =>
  VesksApi.get<GuestsAttributeData>(`analytics/${pathId(orgId)}/guests/`, {
    params: {
      vesk_ids: listParam(veskIds),
      aggregated_fields: listParam(aggregatedFields),
      answer_ids: listParam(answerIds),
      allowed_data_only: flagParam(allowedDataOnly),
    },
  });
