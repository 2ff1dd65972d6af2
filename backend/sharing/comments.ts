import type { Language } from '@/core/texts/languages';
import type { LearnerUser } from '../content/learnerRecords';
import type { Store } from '../store/Store';

/** All that was said about a vesk, the latest first. */
export const commentsOf = (vesk: number, store: Store) =>
  store.learners
    .all()
    .filter(learner => learner.vesk === vesk)
    .flatMap(({ user, comments }) => comments.map(comment => ({ user, ...comment })))
    .sort((one, other) => other.at.localeCompare(one.at));

export const nameOf = ({ first_name, last_name, guest_alias = '' }: LearnerUser) =>
  `${first_name} ${last_name}`.trim() || guest_alias;

export const dateOf = (date: string, lang: Language) =>
  new Date(date).toLocaleDateString(lang, { day: 'numeric', month: 'short' });
