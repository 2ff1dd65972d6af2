import { VesksApi } from '@/core/http/vesksApi';
import { pathId } from '@/data/content/vesks/veskApi';
import type {
  Cursor,
  EAnsweredFilterValue,
  ECommentedFilterValue,
  EEngagedFilterValue,
  UsersPage,
} from '@/data/stats/statsRecords';
import {
  flagParam,
  listParam,
  type StatsFilters,
  type StatsScope,
} from '@/data/stats/requests/statsQuery';
import type { AggregatedAnswersReply } from './analyticsSlice';

const analyticsPath = (orgId: number, rest: string) => `/analytics/${pathId(orgId)}/${rest}/`;

const scopeParams = ({ veskIds, allowedDataOnly }: StatsScope) => ({
  vesk_ids: listParam(veskIds),
  allowed_data_only: flagParam(allowedDataOnly),
});

export const getVeskDistributions = ({ orgId, veskId }: { orgId: number; veskId: number }) =>
  VesksApi.get<{ distributions: unknown[] }>(
    `distribution/${pathId(orgId)}/vesk/${pathId(veskId)}/distributions`,
  );

// The server may send null for a vesk that nobody has opened.
export const getViewsNumber = (scope: StatsScope) =>
  VesksApi.get<{ views_num: number | null }>(analyticsPath(scope.orgId, 'aggregated/views'), {
    params: scopeParams(scope),
  });
export const getAnswersNumber = (scope: StatsScope) =>
  VesksApi.get<{ answers_num: number | null }>(analyticsPath(scope.orgId, 'aggregated/answers'), {
    params: scopeParams(scope),
  });
export const getCommentsNumber = (scope: StatsScope) =>
  VesksApi.get<{ comments_num: number | null }>(analyticsPath(scope.orgId, 'aggregated/comments'), {
    params: scopeParams(scope),
  });

interface UsersQuery<Filter> extends StatsScope, StatsFilters {
  filter?: Filter;
  next?: Cursor;
}

const usersParams = ({ attributeValueIds, sharedWith, next, ...scope }: UsersQuery<unknown>) => ({
  attribute_value_ids: listParam(attributeValueIds),
  shared_with: listParam(sharedWith),
  allowed_data_only: flagParam(scope.allowedDataOnly),
  next: next || undefined,
});

export const getOverviewList = (query: UsersQuery<EEngagedFilterValue>) =>
  VesksApi.get<UsersPage>(analyticsPath(query.orgId, 'overview/vesk'), {
    params: { vesk_ids: listParam(query.veskIds), ...usersParams(query), engaged: query.filter },
  });
export const getViewsList = (query: UsersQuery<EEngagedFilterValue>) =>
  VesksApi.get<UsersPage>(analyticsPath(query.orgId, 'views/vesk'), {
    params: { vesk_ids: listParam(query.veskIds), ...usersParams(query), viewed: query.filter },
  });
/** `answerIds` take the place of the filter. */
export const getAnswersList = ({
  answerIds,
  ...query
}: UsersQuery<EAnsweredFilterValue> & { answerIds?: number[] }) =>
  VesksApi.get<UsersPage>(analyticsPath(query.orgId, 'answers/vesk'), {
    params: {
      vesk_ids: listParam(query.veskIds),
      answer_ids: listParam(answerIds),
      ...usersParams(query),
      answered: answerIds?.length ? undefined : query.filter,
    },
  });
export const getCommentsList = (query: UsersQuery<ECommentedFilterValue>) =>
  VesksApi.get<UsersPage>(analyticsPath(query.orgId, 'comments/vesk'), {
    params: { vesk_ids: listParam(query.veskIds), ...usersParams(query), commented: query.filter },
  });

/** How many picked each choice of the vesk's question. */
export const getAnswersAggregated = ({
  orgId,
  veskId,
  attributeValueIds,
  sharedWith,
  allowedDataOnly,
}: Omit<StatsScope, 'veskIds'> & StatsFilters & { veskId: number }) =>
  VesksApi.get<AggregatedAnswersReply>(
    analyticsPath(orgId, `aggregated/answers/${pathId(veskId)}`),
    { params: usersParams({ orgId, veskIds: [], attributeValueIds, sharedWith, allowedDataOnly }) },
  );
