import type { VeskRecord } from '@/data/content/records/veskRecords';
import type { Store } from '../store/Store';
import type { StoredVesk } from './contentRecords';
import { EAnswerState } from './learnerRecords';

type Counters = Pick<VeskRecord, 'watched' | 'answers' | 'comments' | 'participants'>;

export const counterNames = ['watched', 'answers', 'comments', 'participants'] as const;

/** What the learners of a vesk did. */
export function countLearners(vesk: number, store: Store): Counters {
  const counters = { watched: 0, answers: 0, comments: 0, participants: 0 };
  for (const { vesk: of, activity, comments } of store.learners.all()) {
    if (of !== vesk || !activity) continue;
    counters.participants += 1;
    counters.comments += comments.length;
    if (activity.view_intro_date) counters.watched += 1;
    if (activity.answer !== EAnswerState.NOT_ANSWERED) counters.answers += 1;
  }
  return counters;
}

/** The rows of learners, and what was counted before there were any. */
export function countersOf(vesk: StoredVesk, store: Store): Counters {
  const counters = countLearners(vesk.id, store);
  for (const name of counterNames) counters[name] += vesk[name];
  return counters;
}
