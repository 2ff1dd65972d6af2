import type { TextIn } from '@/core/texts/textKey';
import { IFeedObjectType } from '@/data/content/records/feedRecords';

export const getFeedObjectTypeKey = (types: readonly IFeedObjectType[]) => types.join(',');

const option = (label: TextIn<'filterPannel'>, type: IFeedObjectType) => ({
  label,
  types: [type],
  key: getFeedObjectTypeKey([type]),
});

/** The first one is the default. The labels are keys of `filterPannel`. */
export const feedObjectTypeOptions = [
  option('allTypes', IFeedObjectType.all),
  option('vesks', IFeedObjectType.vesk),
  option('playlists', IFeedObjectType.playlist),
  option('quizzes', IFeedObjectType.quiz),
];
