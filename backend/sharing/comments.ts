import type { Language } from '@/core/texts/languages';
import type { LearnerUser, StoredLearner } from '../content/learnerRecords';
import { dayOf } from './dayOf';

/** All that they said about a vesk, the latest first. */
export const commentsOf = (learners: Readonly<StoredLearner>[]) =>
  learners
    .flatMap(({ user, comments }) => comments.map(comment => ({ user, ...comment })))
    .sort((one, other) => other.at.localeCompare(one.at));

export const nameOf = ({ id, first_name, last_name, guest_alias }: LearnerUser) =>
  `${first_name} ${last_name}`.trim() || (guest_alias ?? `User ${id}`);

/** A day as it is here; the page's script makes it the reader's. */
export const dateOf = (date: string, lang: Language) =>
  `<time datetime="${date}">${dayOf(date, lang)}</time>`;
