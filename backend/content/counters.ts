import type { VeskRecord } from '@/data/content/records/veskRecords';
import type { Store } from '../store/Store';
import type { StoredVesk } from './contentRecords';
import { hasAnswered, hasViewed, type StoredLearner } from './learnerRecords';

export type Counters = Pick<VeskRecord, 'watched' | 'answers' | 'comments' | 'participants'>;

/** Of what nobody has seen yet. */
export const noCounts: Counters = { watched: 0, answers: 0, comments: 0, participants: 0 };

export const counterNames = Object.keys(noCounts) as (keyof Counters)[];

/** What the learners of a vesk did. */
export const countLearners = (vesk: number, store: Store) =>
  countAll(store.learners.all().filter(learner => learner.vesk === vesk));

export function countAll(learners: Readonly<StoredLearner>[]): Counters {
  const counters = { ...noCounts };
  for (const learner of learners) {
    if (!learner.activity) continue;
    counters.participants += 1;
    counters.comments += learner.comments.length;
    if (hasViewed(learner)) counters.watched += 1;
    if (hasAnswered(learner)) counters.answers += 1;
  }
  return counters;
}

/** The rows of learners, and what was counted before there were any. */
export function countersOf(vesk: StoredVesk, store: Store): Counters {
  const counters = countLearners(vesk.id, store);
  for (const name of counterNames) counters[name] += vesk[name];
  return counters;
}
