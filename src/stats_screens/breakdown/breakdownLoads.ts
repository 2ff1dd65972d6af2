import type { Action } from '@reduxjs/toolkit';
import {
  getAnswersAttributes,
  getCommentsAttributes,
  getOverviewAttributes,
  getViewsAttributes,
} from '@/stats_data/attributes/attributesSlice';
import type { BreakdownsPayload } from '@/stats_data/attributes/breakdownReducers';
import type { EAnalyticsScreenTabs } from '@/stats_data/records/statsRecords';

export const breakdownLoads: Record<EAnalyticsScreenTabs, (load: BreakdownsPayload) => Action> = {
  overview: getOverviewAttributes,
  views: getViewsAttributes,
  answers: getAnswersAttributes,
  comments: getCommentsAttributes,
};
