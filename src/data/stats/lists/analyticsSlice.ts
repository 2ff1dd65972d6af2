import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logout } from '@/data/accounts/auth/authSlice';
import { type QuestionRecord, hasChoices } from '@/data/content/records/veskRecords';
import {
  type AnalyticsUserRow,
  type Cursor,
  EAnalyticsScreenTabs,
  EAnsweredFilterValue,
  ECommentedFilterValue,
  ECurrentList,
  EEngagedFilterValue,
} from '@/data/stats/statsRecords';
import { calculatePercentages } from './calculatePercentages';

interface AnalyticsListState<Filter> {
  /** The tab was tapped again. */
  isNeedToScrollUp: boolean;
  error: string | null;
  filter: Filter;
  isLoading: boolean;
  /** Null until loaded: the list's screen then asks for it. */
  data: AnalyticsUserRow[] | null;
  next: Cursor;
}

interface AnswersFilter {
  /** Choices of the question; they take the place of `answered`. */
  answerIds: number[];
  answered: EAnsweredFilterValue;
}

/** By choice id; null before the first load and for open questions. */
interface AnswersPerChoice {
  absolute: Record<string, number> | null;
  percentage: Record<string, number> | null;
}

const list = <Filter>(filter: Filter): AnalyticsListState<Filter> => ({
  isNeedToScrollUp: false,
  error: null,
  filter,
  isLoading: false,
  data: null,
  next: null,
});

const initialState = {
  isFilterTooltipShown: false,
  isRefreshing: false,
  isFilterBottomSheetOpen: false,
  currentList: ECurrentList.ATTRIBUTES as ECurrentList,
  veskId: null as number | null,
  /** Null until known. */
  hasDistributions: null as boolean | null,
  overview: list<EEngagedFilterValue>(EEngagedFilterValue.ALL),
  views: list<EEngagedFilterValue>(EEngagedFilterValue.ALL),
  answers: list<AnswersFilter>({ answerIds: [], answered: EAnsweredFilterValue.ALL }),
  comments: list<ECommentedFilterValue>(ECommentedFilterValue.ALL),
  aggregatedAnswers: {
    isLoading: false,
    error: null as string | null,
    data: {
      question: null as QuestionRecord | null,
      aggregated: { absolute: null, percentage: null } as AnswersPerChoice,
    },
  },
};

/** The statistics of one vesk, apart from counters and breakdowns. */
export type AnalyticsState = typeof initialState;

export interface LoadPayload {
  /** The first page. */
  reset?: boolean;
  /** Pull to refresh: all other statistics of the vesk are dropped, too. */
  clearAnalyticsCache?: boolean;
}

export interface PagePayload {
  results: AnalyticsUserRow[] | null;
  next: Cursor;
  reset?: boolean;
}

/** Breakdowns of one tab that a reset leaves as they are, in the display mode shown. */
export interface KeptBreakdowns {
  field: `${EAnalyticsScreenTabs}AttributesMapById`;
  attributeIds: number[];
}

interface ResetPayload {
  excludeFields?: (
    keyof AnalyticsState | 'sharedWithFilter' | 'guestsAttribute' | KeptBreakdowns
  )[];
  withFiltersReset?: boolean;
}

export interface AggregatedAnswersReply {
  question: QuestionRecord | null;
  aggregated: Record<string, number> | null;
}

type Tab = EAnalyticsScreenTabs;

const startLoad =
  (tab: Tab) =>
  (state: AnalyticsState, { payload }: PayloadAction<LoadPayload | undefined>) => {
    state[tab].isLoading = true;
    state[tab].error = null;
    if (payload?.reset) state[tab].next = null;
  };

const storePage =
  (tab: Tab) =>
  (state: AnalyticsState, { payload: { results, next, reset } }: PayloadAction<PagePayload>) => {
    const { data, next: cursor } = state[tab];
    state[tab].data = !cursor || reset ? results : [...(data ?? []), ...(results ?? [])];
    state[tab].next = next;
    state[tab].isLoading = false;
  };

const fail =
  (tab: Tab) =>
  (state: AnalyticsState, { payload: { error } }: PayloadAction<{ error: string }>) => {
    state[tab].error = error;
    state[tab].isLoading = false;
  };

/** What is on its way was asked with the old filter, and is dropped. */
const forgetPages = (pages: AnalyticsListState<unknown>) => {
  pages.next = null;
  pages.isLoading = false;
};

const analyticsSlice = createSlice({
  name: 'ANALYTICS',
  initialState,
  reducers: {
    prepareAnalytics: (_state, { payload }: PayloadAction<number>) => ({
      ...initialState,
      veskId: payload,
    }),
    getOverviewData: startLoad('overview'),
    getViewsData: startLoad('views'),
    getAnswersData: startLoad('answers'),
    getCommentsData: startLoad('comments'),
    setOverviewData: storePage('overview'),
    setViewsData: storePage('views'),
    setAnswersData: storePage('answers'),
    setCommentsData: storePage('comments'),
    setOverviewDataError: fail('overview'),
    setViewsDataError: fail('views'),
    setAnswersDataError: fail('answers'),
    setCommentsDataError: fail('comments'),
    setOverviewFilter({ overview }, { payload }: PayloadAction<EEngagedFilterValue>) {
      overview.filter = payload;
      forgetPages(overview);
    },
    setViewsFilter({ views }, { payload }: PayloadAction<EEngagedFilterValue>) {
      views.filter = payload;
      forgetPages(views);
    },
    setAnswersFilter({ answers }, { payload }: PayloadAction<EAnsweredFilterValue>) {
      answers.filter.answered = payload;
      forgetPages(answers);
    },
    setAnswersIdsFilter({ answers }, { payload }: PayloadAction<number[]>) {
      answers.filter.answerIds = payload;
      forgetPages(answers);
    },
    setCommentsFilter({ comments }, { payload }: PayloadAction<ECommentedFilterValue>) {
      comments.filter = payload;
      forgetPages(comments);
    },
    getAnswersAggregated({ aggregatedAnswers }) {
      aggregatedAnswers.isLoading = true;
      aggregatedAnswers.error = null;
    },
    setAnswersAggregated(
      { aggregatedAnswers },
      { payload: { question, aggregated } }: PayloadAction<AggregatedAnswersReply>,
    ) {
      aggregatedAnswers.isLoading = false;
      aggregatedAnswers.data = { question, aggregated: perChoice(question, aggregated) };
    },
    /** Still counts as loading, so that only the user asks again. */
    setAggregatedAnswersError(
      { aggregatedAnswers },
      { payload }: PayloadAction<{ error: string }>,
    ) {
      aggregatedAnswers.error = payload.error;
    },
    setCurrentList(state, { payload }: PayloadAction<ECurrentList>) {
      state.currentList = payload;
    },
    setIsRefreshing(state, { payload }: PayloadAction<boolean>) {
      state.isRefreshing = payload;
    },
    setIsNeedToScrollUp(
      state,
      { payload: { listType, status } }: PayloadAction<{ listType: Tab; status: boolean }>,
    ) {
      state[listType].isNeedToScrollUp = status;
    },
    setFilterBottomSheetOpen(state, { payload }: PayloadAction<boolean>) {
      state.isFilterBottomSheetOpen = payload;
    },
    setHasDistributions(state, { payload }: PayloadAction<boolean>) {
      state.hasDistributions = payload;
    },
    setIsFilterTooltipShown(state, { payload }: PayloadAction<boolean>) {
      state.isFilterTooltipShown = payload;
    },
    /** Drops what is cached: whoever shows it loads it again. Counters and breakdowns follow. */
    resetAnalytics(
      state,
      { payload: { excludeFields = [], withFiltersReset } }: PayloadAction<ResetPayload>,
    ) {
      const emptied = <Filter>(
        pages: AnalyticsListState<Filter>,
        { filter }: AnalyticsListState<Filter>,
      ) => (withFiltersReset ? pages : { ...pages, filter });
      const fresh = {
        ...initialState,
        overview: emptied(initialState.overview, state.overview),
        views: emptied(initialState.views, state.views),
        answers: emptied(initialState.answers, state.answers),
        comments: emptied(initialState.comments, state.comments),
      };
      const kept = Object.entries(state).filter(([field]) =>
        excludeFields.some(each => each === field),
      );
      return { ...fresh, ...Object.fromEntries(kept) };
    },
  },
  // Names and answers of learners don't outlive the session.
  extraReducers: builder => builder.addCase(logout, () => initialState),
});

function perChoice(
  question: QuestionRecord | null,
  counts: AggregatedAnswersReply['aggregated'],
): AnswersPerChoice {
  if (!question || !hasChoices(question.type)) {
    return { absolute: null, percentage: null };
  }
  const absolute = Object.fromEntries(question.choices.map(({ id }) => [id, counts?.[id] ?? 0]));
  return { absolute, percentage: calculatePercentages(absolute).roundedPercentages };
}

export const {
  prepareAnalytics,
  getOverviewData,
  getViewsData,
  getAnswersData,
  getCommentsData,
  setOverviewData,
  setViewsData,
  setAnswersData,
  setCommentsData,
  setOverviewDataError,
  setViewsDataError,
  setAnswersDataError,
  setCommentsDataError,
  setOverviewFilter,
  setViewsFilter,
  setAnswersFilter,
  setAnswersIdsFilter,
  setCommentsFilter,
  getAnswersAggregated,
  setAnswersAggregated,
  setAggregatedAnswersError,
  setCurrentList,
  setIsRefreshing,
  setIsNeedToScrollUp,
  setFilterBottomSheetOpen,
  setHasDistributions,
  setIsFilterTooltipShown,
  resetAnalytics,
} = analyticsSlice.actions;
export const analyticsReducer = analyticsSlice.reducer;

/** What a reset keeps as long as the same vesk is open. */
export const keptOfVesk = ['veskId', 'hasDistributions', 'isFilterTooltipShown'] as const;

/** All numbers of the open vesk are counted anew, by the filters as they are. */
export const countAnew = (more: Pick<ResetPayload, 'withFiltersReset'> = {}) =>
  resetAnalytics({ excludeFields: [...keptOfVesk, 'currentList', 'sharedWithFilter'], ...more });

/** Asks whether the vesk was ever distributed. */
export const getVeskDistributions = createAction('ANALYTICS/getVeskDistributions');
