import { hasChoices, type QuestionRecord } from '@/data/content/records/veskRecords';
import { judge, keyOf, learnerUser, rightChoices } from '../sharing/recordStep';
import type { Store } from '../store/Store';
import type { StoredPlaylist, StoredVesk } from './contentRecords';
import { countAll, countersOf } from './counters';
import {
  answerStateOf,
  EAnswerState,
  EChannel,
  type LearnerActivity,
  questionOf,
  type StoredLearner,
} from './learnerRecords';

type Learner = Readonly<StoredLearner>;

/** Feature of an organization whose statistics are restricted. */
const ORG_CHART = 2;

/** Whom the statistics of a vesk show: in a restricted organization the viewer's own people. */
export function learnersOf(vesk: Readonly<StoredVesk>, store: Store): Learner[] {
  const allowed = allowedValueOf(vesk.organization, store);
  const learners = everyoneOf(vesk, store);
  return allowed === undefined
    ? learners
    : learners.filter(each => each.attribute_values.includes(allowed));
}

/** How many the statistics of a vesk show; its card counts everybody. */
export const shownCountersOf = (vesk: Readonly<StoredVesk>, store: Store) =>
  allowedValueOf(vesk.organization, store) === undefined
    ? countersOf(vesk, store)
    : countAll(learnersOf(vesk, store));

/**
 * Who somebody's own people are would stand in the organization's chart, which this backend doesn't keep:
 * here they are those of the first value of its first attribute. Undefined: all learners.
 */
function allowedValueOf(organization: number, store: Store) {
  const { features } = store.organizations.get(organization) ?? {};
  if (!features?.includes(ORG_CHART)) return undefined;
  return store.attributes.find(each => each.organization === organization)?.values[0]?.id;
}

/**
 * All who learned or were reached, by their names of today, judged by today's question; and a guest for each
 * who was only counted, before there were rows of them.
 */
export function everyoneOf(vesk: Readonly<StoredVesk>, store: Store): Learner[] {
  const question = questionOf(vesk);
  const rows = store.learners
    .all()
    .filter(each => each.vesk === vesk.id)
    .map(row => {
      const member = store.users.get(row.user.id);
      const user = member ? learnerUser(member, 0) : row.user;
      return { ...row, user, activity: row.activity && judgedBy(question, row.activity) };
    });
  return [...rows, ...earlyGuests(vesk)];
}

/** A choice that was taken out of the question since is neither right nor wrong. */
function judgedBy(question: QuestionRecord | undefined, activity: LearnerActivity) {
  const { choice_ids: choices } = activity;
  if (!question || choices.length === 0) return activity;
  const isThere = question.choices.some(({ id }) => choices.includes(id));
  const { isRight } = isThere ? judge(question, { choices, text: '' }) : { isRight: null };
  return { ...activity, answer: answerStateOf(isRight) };
}

/** Of a quiz, in percent, over all who have finished it: who leaves a question out hasn't got it right. */
export function successRateOf(
  { is_quiz, vesk_shares, learners = {} }: Readonly<StoredPlaylist>,
  store: Store,
) {
  if (!is_quiz) return null;
  const judged = vesk_shares.flatMap(({ vesk: id }) => {
    const vesk = store.vesks.get(id);
    const question = vesk && questionOf(vesk);
    if (!question || rightChoices(question).length === 0) return [];
    return everyoneOf(vesk, store).filter(({ user }) => learners[keyOf(user)]);
  });
  if (judged.length === 0) return null;
  const right = judged.filter(({ activity }) => activity?.answer === EAnswerState.ANSWERED_CORRECT);
  return Math.round((1000 * right.length) / judged.length) / 10;
}

const known = new WeakMap<Readonly<StoredVesk>, StoredLearner[]>();

function earlyGuests(vesk: Readonly<StoredVesk>) {
  const guests =
    known.get(vesk) ??
    Array.from({ length: Math.max(0, vesk.participants) }, (_, index) => earlyGuest(vesk, index));
  known.set(vesk, guests);
  return guests;
}

const remarks = ['👍', 'Thank you!', 'Good to know.', 'Short and clear.', '👏👏'];
const SPACING_MS = 7 * 60_000;

function earlyGuest(vesk: Readonly<StoredVesk>, index: number): StoredLearner {
  const at = new Date(Date.parse(vesk.created_at) + index * SPACING_MS).toISOString();
  const question = questionOf(vesk);
  const hasAnswered = index < vesk.answers && question !== undefined;
  const hasCommented = index < vesk.comments;
  const choice = hasAnswered && hasChoices(question.type) && question.choices;
  return {
    // Below those of the stored rows.
    id: -index - 1,
    vesk: vesk.id,
    user: {
      id: null,
      guest_id: -index - 1,
      guest_alias: `Guest ${index + 1}`,
      first_name: '',
      last_name: '',
      profile_image: null,
    },
    channel: EChannel.organically,
    attribute_values: [],
    activity: {
      last_interaction_date: at,
      view_intro_date: index < vesk.watched ? at : null,
      answer_date: hasAnswered ? at : null,
      comment_date: hasCommented ? at : null,
      answer: hasAnswered ? EAnswerState.ANSWERED : EAnswerState.NOT_ANSWERED,
      answer_text: '',
      answer_media_url: '',
      // The first answers are the favourites.
      choice_ids: choice ? [choice[Math.min((index % 7) >> 1, choice.length - 1)].id] : [],
      commented: hasCommented,
    },
    comments: hasCommented ? [{ text: remarks[index % remarks.length], at }] : [],
  };
}
