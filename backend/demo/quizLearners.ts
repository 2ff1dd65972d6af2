import { EChannel, questionOf } from '../content/learnerRecords';
import type { Backend } from '../server/Backend';
import { recordFinish, recordListAnswer, recordListView } from '../sharing/recordStep';
import { activityOf, answerOf, guests, members, valueAt } from './learners';
import type { DemoQuiz } from './quillfernPlaylists';

const wishes = ['A night on the lake', 'Bikes', 'More cake', 'Knots for everybody', 'The Old Mill'];

const STEP_MS = 60_000;

/** All figures of the quiz follow from what each of them did. */
export function addQuizLearners(
  { id, learners }: DemoQuiz,
  attributes: number[][],
  { store }: Backend,
) {
  if (!learners) return;
  const quiz = () => store.playlists.get(id)!;
  const { vesk_shares, created_at } = quiz();
  const made = Date.parse(created_at);
  const people = [...members, ...guests].slice(0, learners.people);
  people.forEach((user, index) => {
    const came = made + ((Date.now() - made) * (index + 1)) / (people.length + 2);
    recordListView(quiz(), user, store);
    // Some leave on the way.
    const isLeaving = index % 9 === 7;
    vesk_shares
      .slice(0, isLeaving ? index % vesk_shares.length : undefined)
      .forEach(({ vesk }, step) => {
        const question = questionOf(store.vesks.get(vesk)!);
        const turn = index + step;
        const knows = (index * 37 + step * 61) % 100 < learners.right;
        const row = store.newId('learners');
        store.learners.put(row, {
          id: row,
          vesk,
          user,
          channel: EChannel.organically,
          attribute_values:
            user.id === null ? [] : attributes.map(values => valueAt(values, index)),
          activity: activityOf(
            question && answerOf(question, wishes, turn, knows),
            came + step * STEP_MS,
            false,
          ),
          comments: [],
        });
        if (question) recordListAnswer(quiz(), user, store);
      });
    if (!isLeaving) recordFinish(quiz(), user, store);
  });
}
