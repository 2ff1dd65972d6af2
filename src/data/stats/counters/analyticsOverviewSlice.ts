import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logout } from '@/data/accounts/auth/authSlice';
import { prepareAnalytics, resetAnalytics } from '@/data/stats/lists/analyticsSlice';

export interface StatsCounter {
  isLoading: boolean;
  error: string | null;
  data: number | null;
}

const counter: StatsCounter = { isLoading: false, error: null, data: null };

const initialState = { views: counter, answers: counter, comments: counter };
type AnalyticsOverviewState = typeof initialState;
type CounterName = keyof AnalyticsOverviewState;

const start = (name: CounterName) => (state: AnalyticsOverviewState) => {
  state[name] = { ...state[name], isLoading: true, error: null };
};

const store =
  (name: CounterName) =>
  (state: AnalyticsOverviewState, { payload }: PayloadAction<number>) => {
    state[name] = { isLoading: false, error: null, data: payload };
  };

const fail =
  (name: CounterName) =>
  (state: AnalyticsOverviewState, { payload: { error } }: PayloadAction<{ error: string }>) => {
    state[name] = { ...state[name], isLoading: false, error };
  };

const reset = (name: CounterName) => (state: AnalyticsOverviewState) => {
  state[name] = counter;
};

const analyticsOverviewSlice = createSlice({
  name: 'ANALYTICS_OVERVIEW',
  initialState,
  reducers: {
    getViewsNum: start('views'),
    getAnswersNum: start('answers'),
    getCommentsNum: start('comments'),
    setViewsNum: store('views'),
    setAnswersNum: store('answers'),
    setCommentsNum: store('comments'),
    setViewsNumError: fail('views'),
    setAnswersNumError: fail('answers'),
    setCommentsNumError: fail('comments'),
    resetViewsNum: reset('views'),
    resetAnswersNum: reset('answers'),
    resetCommentsNum: reset('comments'),
  },
  extraReducers: builder =>
    builder
      .addCase(prepareAnalytics, () => initialState)
      .addCase(resetAnalytics, () => initialState)
      .addCase(logout, () => initialState),
});

export const {
  getViewsNum,
  getAnswersNum,
  getCommentsNum,
  setViewsNum,
  setAnswersNum,
  setCommentsNum,
  setViewsNumError,
  setAnswersNumError,
  setCommentsNumError,
  resetViewsNum,
  resetAnswersNum,
  resetCommentsNum,
} = analyticsOverviewSlice.actions;
export const analyticsOverviewReducer = analyticsOverviewSlice.reducer;

/** Loads the counters that the vesk's sections allow. */
export const getStatsOverview = createAction('ANALYTICS_OVERVIEW/getStatsOverview');

interface Root {
  analyticsOverview: AnalyticsOverviewState;
}
export const viewsNumberSelector = (state: Root) => state.analyticsOverview.views;
export const answersNumberSelector = (state: Root) => state.analyticsOverview.answers;
export const commentsNumberSelector = (state: Root) => state.analyticsOverview.comments;
