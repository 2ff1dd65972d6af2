import type { Action } from '@reduxjs/toolkit';
import type { TextIn, TextKey } from '@/core/texts/textKey';
import { type EQuestionType, hasRightAnswer } from '@/data/content/records/veskRecords';
import * as slice from '@/data/stats/lists/analyticsSlice';
import {
  type EAnalyticsScreenTabs,
  EAnsweredFilterValue,
  ECommentedFilterValue,
  EEngagedFilterValue,
} from '@/data/stats/statsRecords';

export interface PeopleFilter {
  label: TextKey;
  value: string;
  choose(): Action;
}

const filter = <Value extends string>(
  name: TextIn<'analytics.filter'>,
  value: Value,
  choose: (value: Value) => Action,
): PeopleFilter => ({
  label: `analytics.filter.${name}` as TextKey,
  value,
  choose: () => choose(value),
});

const engagement = (choose: (value: EEngagedFilterValue) => Action) => [
  filter('all', EEngagedFilterValue.ALL, choose),
  filter('engaged', EEngagedFilterValue.ENGAGED, choose),
  filter('notEngaged', EEngagedFilterValue.NOT_ENGAGED, choose),
];

const { ALL, ANSWERED, NOT_ANSWERED, CORRECTLY, INCORRECTLY } = EAnsweredFilterValue;
const answered = [filter('answered', ANSWERED, slice.setAnswersFilter)];
const judged = [
  filter('answeredCorrectly', CORRECTLY, slice.setAnswersFilter),
  filter('answeredIncorrectly', INCORRECTLY, slice.setAnswersFilter),
];
const answers = (middle: PeopleFilter[]) => [
  filter('all', ALL, slice.setAnswersFilter),
  ...middle,
  filter('notAnswered', NOT_ANSWERED, slice.setAnswersFilter),
];

const filters = {
  overview: engagement(slice.setOverviewFilter),
  views: engagement(slice.setViewsFilter),
  answers: answers(answered),
  judgedAnswers: answers(judged),
  comments: [
    filter('all', ECommentedFilterValue.ALL, slice.setCommentsFilter),
    filter('commented', ECommentedFilterValue.COMMENTED, slice.setCommentsFilter),
    filter('notCommented', ECommentedFilterValue.NOT_COMMENTED, slice.setCommentsFilter),
  ],
};

/** Only answers to choose from can be right or wrong; a survey has no right ones. */
export const getPeopleFilters = (tab: EAnalyticsScreenTabs, question?: EQuestionType) =>
  filters[tab === 'answers' && question && hasRightAnswer(question) ? 'judgedAnswers' : tab];
