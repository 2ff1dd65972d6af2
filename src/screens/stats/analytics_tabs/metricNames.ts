import type { TextKey } from '@/core/texts/textKey';
import type { ESortByType } from '@/data/stats/statsRecords';

export const metricNames: Record<ESortByType, TextKey> = {
  views: 'analytics.views.title',
  answers: 'analytics.answered.title',
  comments: 'analytics.comments.title',
};
