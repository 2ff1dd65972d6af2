import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, race, select, take, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { getErrorMessage } from '@/core/errors/describeError';
import { withRetry } from '@/core/http/withRetry';
import { reported } from '@/core/workflows/reported';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { setVesks, updateFeedVesk } from '@/data/content/vesks/veskActions';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { sortBySelector } from '@/data/stats/attributes/attributesSelectors';
import { setSortBy } from '@/data/stats/attributes/attributesSlice';
import {
  getAnswersNumber,
  getCommentsNumber,
  getViewsNumber,
} from '@/data/stats/lists/analyticsApi';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';
import { countAnew } from '@/data/stats/lists/analyticsSlice';
import { readScope } from '@/data/stats/requests/readScope';
import type { StatsQuery } from '@/data/stats/requests/statsQuery';
import { drops, whileWanted } from '@/data/stats/requests/whileWanted';
import { EAnalyticsScreenTabs, ESortByType, ESortingDirection } from '@/data/stats/statsRecords';
import * as slice from './analyticsOverviewSlice';
import { getStatsOverview } from './analyticsOverviewSlice';
import { hasIntro, hasQuestion } from './countedSections';

/** Keeps the three totals of the open vesk. */
export function* analyticsOverviewSaga() {
  yield* takeLatest(getStatsOverview, reported('getStatsOverviewSaga', getStatsOverviewSaga));
  yield* takeLatest(
    slice.getViewsNum,
    reported(views.workflow, () => loadCounter(views)),
  );
  yield* takeLatest(
    slice.getAnswersNum,
    reported(answers.workflow, () => loadCounter(answers)),
  );
  yield* takeLatest(slice.getCommentsNum, reported(comments.workflow, getCommentsNumberSaga));
}

function* getStatsOverviewSaga(): SagaGenerator<void> {
  const veskId = yield* select(veskIdSelector);
  const vesk = yield* select(veskItemSelector(veskId));
  const isWhole = Boolean(vesk?.vesk_sections);
  yield* put(hasIntro(vesk) || !isWhole ? slice.getViewsNum() : slice.resetViewsNum());
  yield* put(hasQuestion(vesk) || !isWhole ? slice.getAnswersNum() : slice.resetAnswersNum());
  yield* put(vesk?.discussion_enabled ? slice.getCommentsNum() : slice.resetCommentsNum());
  const { currentTab } = overviewSort;
  // Another order is the user's choice.
  const isSortedByViews = (yield* select(sortBySelector(currentTab))) === ESortByType.VIEWS;
  if (isSortedByViews && !hasIntro(vesk)) {
    yield* put(setSortBy({ ...overviewSort, sortBy: defaultSort(vesk), withoutReset: true }));
  }
  if (vesk && !isWhole) yield* whileWanted(() => sortBySections(vesk.id));
}

const overviewSort = {
  currentTab: EAnalyticsScreenTabs.OVERVIEW,
  sortDirection: ESortingDirection.DESC,
};

function defaultSort(vesk?: VeskRecord | null) {
  if (hasIntro(vesk)) return ESortByType.VIEWS;
  return hasQuestion(vesk) ? ESortByType.ANSWERS : ESortByType.COMMENTS;
}

const isOverviewSorted = (action: unknown) =>
  setSortBy.match(action) && action.payload.currentTab === overviewSort.currentTab;

/** The record came without its sections. Once they are there, they decide, unless the user has. */
function* sortBySections(veskId: number): SagaGenerator<void> {
  let vesk = yield* select(veskItemSelector(veskId));
  while (!vesk?.vesk_sections) {
    const { sorted } = yield* race({ loaded: take(setVesks), sorted: take(isOverviewSorted) });
    if (sorted) return;
    vesk = yield* select(veskItemSelector(veskId));
  }
  yield* put(setSortBy({ ...overviewSort, sortBy: defaultSort(vesk) }));
}

interface Counter {
  workflow: string;
  request(scope: StatsQuery): Promise<number | null>;
  /** The same number on the vesk's cards. */
  field: 'watched' | 'answers' | 'comments';
  store(total: number): PayloadAction<number>;
  fail(failure: { error: string }): PayloadAction<{ error: string }>;
}

const views: Counter = {
  workflow: 'getViewsNumberSaga',
  request: scope => getViewsNumber(scope).then(({ data }) => data.views_num),
  field: 'watched',
  store: slice.setViewsNum,
  fail: slice.setViewsNumError,
};
const answers: Counter = {
  workflow: 'getAnswersNumberSaga',
  request: scope => getAnswersNumber(scope).then(({ data }) => data.answers_num),
  field: 'answers',
  store: slice.setAnswersNum,
  fail: slice.setAnswersNumError,
};
const comments: Counter = {
  workflow: 'getCommentsNumberSaga',
  request: scope => getCommentsNumber(scope).then(({ data }) => data.comments_num),
  field: 'comments',
  store: slice.setCommentsNum,
  fail: slice.setCommentsNumError,
};

function* loadCounter({ workflow, request, field, store, fail }: Counter): SagaGenerator<void> {
  yield* whileWanted(function* load() {
    try {
      const scope = yield* readScope();
      const errorContext = { action: `analyticsOverview.saga ${workflow}` };
      const count = yield* call(() => withRetry(() => request(scope), { errorContext }));
      const total = count ?? 0;
      // A card counts everybody.
      if (!scope.allowedDataOnly) {
        yield* put(updateFeedVesk({ veskId: scope.veskId, vesk: { [field]: total } }));
      }
      yield* put(store(total));
    } catch (error) {
      yield* put(fail({ error: getErrorMessage(error) }));
    }
  }, drops('counters'));
}

function* getCommentsNumberSaga(): SagaGenerator<void> {
  const { data: before } = yield* select(slice.commentsNumberSelector);
  yield* loadCounter(comments);
  const { data: total } = yield* select(slice.commentsNumberSelector);
  if (before === null || total === null || total === before) return;
  // Comments written meanwhile, in the discussion, count in all numbers.
  yield* put(countAnew());
  yield* put(slice.setCommentsNum(total));
}
