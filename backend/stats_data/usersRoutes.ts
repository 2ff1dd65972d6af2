import type { FastifyRequest } from 'fastify';
import type { AnalyticsUserRow } from '@/data/stats/statsRecords';
import {
  EAnswerState,
  EChannel,
  hasAnswered,
  hasCommented,
  hasViewed,
  questionOf,
} from '../content/learnerRecords';
import { shownCountersOf } from '../content/learnersOf';
import type { RegisterRoutes } from '../server/Backend';
import { idOf, queryOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { idsOf, type Learner, pageOf, readLearners, readVesks } from './statsQuery';

const PAGE_SIZE = 20;
const { ANSWERED_CORRECT, ANSWERED_INCORRECT } = EAnswerState;

const hasEngaged = ({ activity }: Learner) => Boolean(activity);

type Test = (learner: Learner) => boolean;
const choices = (does: Test): Record<string, Test> => ({
  all: () => true,
  true: does,
  false: learner => !does(learner),
});

/** The users lists: where they stand, the key of their filter, and what its values mean. */
const lists = {
  overview: { key: 'engaged', filters: choices(hasEngaged) },
  views: { key: 'viewed', filters: choices(hasViewed) },
  answers: {
    key: 'answered',
    filters: {
      ...choices(hasAnswered),
      correctly: ({ activity }: Learner) => activity?.answer === ANSWERED_CORRECT,
      incorrectly: ({ activity }: Learner) => activity?.answer === ANSWERED_INCORRECT,
    },
  },
  comments: { key: 'commented', filters: choices(hasCommented) },
};

const asRow = ({ user, activity }: Learner): AnalyticsUserRow => ({ user, activity });

/** The latest first; who did nothing comes last. */
const byActivity = (one: Learner, other: Learner) =>
  (other.activity?.last_interaction_date ?? '').localeCompare(
    one.activity?.last_interaction_date ?? '',
  );

function filterOf(request: FastifyRequest, key: string, filters: Record<string, Test>) {
  const value = queryOf(request)[key] ?? 'all';
  if (!Object.hasOwn(filters, value)) throw new Refusal(400, `"${key}" has an unknown value.`);
  return filters[value];
}

/** How many, and who. All is counted from the rows of the learners. */
export const usersRoutes: RegisterRoutes = (app, { store }) => {
  const totals = { views: 'watched', answers: 'answers', comments: 'comments' } as const;
  for (const [name, counter] of Object.entries(totals)) {
    app.get(`/api/analytics/:organization/aggregated/${name}/`, async request => {
      const counts = readVesks(request, store).map(vesk => shownCountersOf(vesk, store)[counter]);
      return { [`${name}_num`]: counts.reduce((sum, count) => sum + count, 0) };
    });
  }

  for (const [name, { key, filters }] of Object.entries(lists)) {
    app.get(`/api/analytics/:organization/${name}/vesk/`, async request => {
      const picked = idsOf(request, 'answer_ids');
      const isShown = filterOf(request, key, filters);
      const learners = readLearners(request, store, readVesks(request, store))
        .filter(isShown)
        .filter(learner => !picked.length || hasPicked(learner, picked))
        .sort(byActivity);
      const { page, next } = pageOf(request, learners, PAGE_SIZE);
      return { results: page.map(asRow), next };
    });
  }

  app.get('/api/analytics/:organization/aggregated/answers/:vesk/', async request => {
    const [vesk] = readVesks(request, store, [idOf(request, 'vesk')]);
    const question = questionOf(vesk) ?? null;
    const aggregated: Record<string, number> = {};
    for (const { activity } of readLearners(request, store, [vesk])) {
      for (const id of activity?.choice_ids ?? []) aggregated[id] = (aggregated[id] ?? 0) + 1;
    }
    return { question, aggregated };
  });

  /** The organization has sent it to its people, or did so in Teams. */
  app.get('/api/distribution/:organization/vesk/:vesk/distributions', async request => {
    const [vesk] = readVesks(request, store, [idOf(request, 'vesk')]);
    const isSent = store.learners
      .all()
      .some(each => each.vesk === vesk.id && each.channel === EChannel.communication_hub);
    const inTeams = store.distributions.all().filter(each => each.vesk === vesk.id);
    return { distributions: [...(isSent ? [{ vesk: vesk.id }] : []), ...inTeams] };
  });
};

export const hasPicked = ({ activity }: Learner, picked: number[]) =>
  Boolean(activity?.choice_ids.some(id => picked.includes(id)));
