import { VesksApi } from '@/core/http/vesksApi';
import { pathId } from '@/data/content/vesks/veskApi';
import { getAnalytics, type StatsQuery } from '@/data/stats/requests/statsQuery';
import type {
  EAnsweredFilterValue,
  ECommentedFilterValue,
  EEngagedFilterValue,
  UsersPage,
} from '@/data/stats/statsRecords';
import type { AggregatedAnswersReply } from './analyticsSlice';

export const getVeskDistributions = ({ orgId, veskId }: { orgId: number; veskId: number }) =>
  VesksApi.get<{ distributions: unknown[] }>(
    `distribution/${pathId(orgId)}/vesk/${pathId(veskId)}/distributions`,
  );

// The server may send null for a vesk that nobody has opened.
export const getViewsNumber = (query: StatsQuery) =>
  getAnalytics<{ views_num: number | null }>('aggregated/views', query);
export const getAnswersNumber = (query: StatsQuery) =>
  getAnalytics<{ answers_num: number | null }>('aggregated/answers', query);
export const getCommentsNumber = (query: StatsQuery) =>
  getAnalytics<{ comments_num: number | null }>('aggregated/comments', query);

export const getOverviewList = (query: StatsQuery, engaged: EEngagedFilterValue) =>
  getAnalytics<UsersPage>('overview/vesk', query, { engaged });
export const getViewsList = (query: StatsQuery, viewed: EEngagedFilterValue) =>
  getAnalytics<UsersPage>('views/vesk', query, { viewed });
/** Chosen answers take the place of the filter. */
export const getAnswersList = (query: StatsQuery, filter: EAnsweredFilterValue) =>
  getAnalytics<UsersPage>('answers/vesk', query, {
    answered: query.answerIds?.length ? undefined : filter,
  });
export const getCommentsList = (query: StatsQuery, commented: ECommentedFilterValue) =>
  getAnalytics<UsersPage>('comments/vesk', query, { commented });

/** How many picked each choice of the vesk's question. */
export const getAnswersAggregated = (veskId: number, query: StatsQuery) =>
  getAnalytics<AggregatedAnswersReply>(`aggregated/answers/${pathId(veskId)}`, query);
