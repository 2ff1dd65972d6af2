import { AnswersIcon, CommentsIcon, OverviewIcon, ViewsIcon } from '../StatsIcons';

/** What each tab is called: `texts` in the keys of its texts, the others in records of user actions. */
export const statsTabs = {
  overview: {
    Icon: OverviewIcon,
    texts: 'overview',
    screens: 'Overview',
    pageTitle: 'StatsOverview',
  },
  views: { Icon: ViewsIcon, texts: 'views', screens: 'Views', pageTitle: 'StatsViews' },
  answers: { Icon: AnswersIcon, texts: 'answered', screens: 'Answered', pageTitle: 'StatsAnswers' },
  comments: {
    Icon: CommentsIcon,
    texts: 'comments',
    screens: 'Comments',
    pageTitle: 'StatsComments',
  },
} as const;
