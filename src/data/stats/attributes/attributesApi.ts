import { VesksApi } from '@/core/http/vesksApi';
import { pathId } from '@/data/content/vesks/veskApi';
import { getAnalytics, statsParams, type StatsQuery } from '@/data/stats/requests/statsQuery';
import type {
  AttributeRecord,
  Cursor,
  DisplayMode,
  ESortBy,
  ESortByType,
  GuestsAttributeData,
} from '@/data/stats/statsRecords';

const PAGE_SIZE = 10;

/** The server's key for what a tab sorts by. */
export const API_SORT_TYPES_BY_APP_SORT_TYPE: Record<ESortByType, Record<DisplayMode, ESortBy>> = {
  views: { percentage: 'views_percentage', absolute: 'views_absolute' },
  answers: { percentage: 'answers_percentage', absolute: 'answers_absolute' },
  comments: { percentage: 'comments_percentage', absolute: 'comments_absolute' },
};

interface AttributesPage {
  attributes: AttributeRecord[];
  next?: Cursor;
}

/** One attribute with a page of its values; without an id all attributes. */
export const getOrganizationAttributes = ({
  attributeId,
  ...query
}: StatsQuery & { attributeId?: number }) => {
  const one = attributeId === undefined ? '' : `${pathId(attributeId)}/`;
  return VesksApi.get<AttributesPage>(
    `organization/${pathId(query.orgId)}/attribute_title/${one}`,
    { params: statsParams({ pageSize: PAGE_SIZE, ...query }) },
  );
};

/** What the learners did, by the values of one attribute. */
export const getAnalyticsAttributes = ({
  attributeId,
  ...query
}: StatsQuery & { attributeId: number }) =>
  getAnalytics<AttributesPage>(`attribute_title/${pathId(attributeId)}`, {
    pageSize: PAGE_SIZE,
    ...query,
  });

export const getGuestsAttribute = (query: StatsQuery) =>
  getAnalytics<GuestsAttributeData>('guests', query);
