import type { Action } from '@reduxjs/toolkit';
import {
  getAnswersAttributes,
  getCommentsAttributes,
  getOverviewAttributes,
  getViewsAttributes,
} from '@/data/stats/attributes/attributesSlice';
import type { BreakdownsPayload } from '@/data/stats/attributes/breakdownReducers';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';

export const breakdownLoads: Record<EAnalyticsScreenTabs, (load: BreakdownsPayload) => Action> = {
  overview: getOverviewAttributes,
  views: getViewsAttributes,
  answers: getAnswersAttributes,
  comments: getCommentsAttributes,
};
