import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';

interface ScreenNames {
  /** The breakdown by attributes. */
  attributes: string;
  /** The people. */
  list: string;
  /** In "pageview" events. */
  pageTitle: string;
}

/** How the records of user actions name the two views of each tab. */
export const statsScreenNames: Record<EAnalyticsScreenTabs, ScreenNames> = {
  overview: {
    attributes: 'OverviewAttributes',
    list: 'OverviewList',
    pageTitle: 'StatsOverview',
  },
  views: { attributes: 'ViewsAttributes', list: 'ViewsList', pageTitle: 'StatsViews' },
  answers: { attributes: 'AnsweredAttributes', list: 'AnsweredList', pageTitle: 'StatsAnswers' },
  comments: {
    attributes: 'CommentsAttributes',
    list: 'CommentsList',
    pageTitle: 'StatsComments',
  },
};
