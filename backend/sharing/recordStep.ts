import { type QuestionRecord, hasRightAnswer } from '@/data/content/records/veskRecords';
import type { StoredUser } from '../accounts/accountRecords';
import { membershipOf } from '../accounts/rights';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import {
  answerStateOf,
  EAnswerState,
  EChannel,
  type LearnerActivity,
  type LearnerUser,
  type StoredLearner,
} from '../content/learnerRecords';
import type { Store } from '../store/Store';

export interface Answer {
  choices: number[];
  text: string;
}

/** None where there is no right and wrong. */
export const rightChoices = ({ type, choices }: QuestionRecord) =>
  hasRightAnswer(type) ? choices.flatMap(({ id, is_correct }) => (is_correct ? [id] : [])) : [];

export function judge(question: QuestionRecord, answer: Answer) {
  const right = rightChoices(question);
  if (right.length === 0) return { isRight: null, right };
  const chosen = new Set(answer.choices);
  return { isRight: chosen.size === right.length && right.every(id => chosen.has(id)), right };
}

export function learnerUser(user: Readonly<StoredUser> | undefined, guest: number): LearnerUser {
  if (!user) {
    const guest_alias = `${words[guest % words.length]} ${animals[guest % animals.length]}`;
    const nameless = { first_name: '', last_name: '', profile_image: null };
    return { id: null, guest_id: guest, guest_alias, ...nameless };
  }
  const { id, first_name, last_name, profile_image } = user;
  return { id, first_name, last_name, profile_image };
}

const words = ['Quiet', 'Early', 'Bright', 'Calm', 'Merry', 'Swift', 'Kind'];
const animals = ['Otter', 'Heron', 'Fox', 'Badger', 'Swan', 'Hare', 'Owl', 'Robin', 'Marten'];

const isSame = (one: LearnerUser, other: LearnerUser) =>
  one.id === other.id && one.guest_id === other.guest_id;

const findRow = (vesk: number, user: LearnerUser, store: Store) =>
  store.learners.find(each => each.vesk === vesk && isSame(each.user, user));

const idle: LearnerActivity = {
  last_interaction_date: '',
  view_intro_date: null,
  answer_date: null,
  comment_date: null,
  answer: EAnswerState.NOT_ANSWERED,
  answer_text: '',
  answer_media_url: '',
  choice_ids: [],
  commented: false,
};

const newRow = (
  vesk: number,
  user: LearnerUser,
  channel: EChannel,
  store: Store,
): StoredLearner => ({
  id: store.newId('learners'),
  vesk,
  user: user.id === null ? withOwnAlias(user, store) : user,
  channel,
  attribute_values: valuesOf(user, store.vesks.get(vesk)?.organization, store),
  comments: [],
});

/** No two guests have the same name. */
function withOwnAlias(guest: LearnerUser, store: Store): LearnerUser {
  const guests = store.learners.all().filter(({ user }) => user.id === null);
  const known = guests.find(({ user }) => isSame(user, guest));
  if (known) return known.user;
  const taken = new Set(guests.map(({ user }) => user.guest_alias));
  let guest_alias = guest.guest_alias;
  for (let number = 2; taken.has(guest_alias); number += 1) {
    guest_alias = `${guest.guest_alias} ${number}`;
  }
  return { ...guest, guest_alias };
}

/** Where a member belongs would come from the organization's directory. Here it follows from the id. */
function valuesOf({ id }: LearnerUser, organization: number | undefined, store: Store) {
  const user = store.users.get(id);
  if (!user || organization === undefined || !membershipOf(user, organization)) return [];
  return store.attributes
    .all()
    .filter(each => each.organization === organization && each.values.length > 0)
    .map(({ values }) => values[user.id % values.length].id);
}

/** The organization has sent it to somebody, who may never open it. */
export function recordReach(vesk: number, user: LearnerUser, store: Store) {
  if (findRow(vesk, user, store)) return;
  const row = newRow(vesk, user, EChannel.communication_hub, store);
  store.learners.put(row.id, row);
}

function change(
  vesk: Readonly<StoredVesk>,
  user: LearnerUser,
  fields: (activity: LearnerActivity, now: string) => Partial<LearnerActivity>,
  store: Store,
  comment?: string,
) {
  const now = new Date().toISOString();
  const row = findRow(vesk.id, user, store) ?? newRow(vesk.id, user, EChannel.organically, store);
  const activity = row.activity ?? idle;
  store.learners.put(row.id, {
    ...row,
    activity: { ...activity, ...fields(activity, now), last_interaction_date: now },
    comments: comment ? [...row.comments, { text: comment, at: now }] : row.comments,
  });
}

export const recordView = (vesk: Readonly<StoredVesk>, user: LearnerUser, store: Store) =>
  change(
    vesk,
    user,
    ({ view_intro_date }, now) => ({ view_intro_date: view_intro_date ?? now }),
    store,
  );

export function recordComment(
  vesk: Readonly<StoredVesk>,
  user: LearnerUser,
  text: string,
  store: Store,
) {
  // Sent once more by somebody whom the answer didn't reach.
  if (findRow(vesk.id, user, store)?.comments.at(-1)?.text === text) return;
  change(vesk, user, (_, now) => ({ comment_date: now, commented: true }), store, text);
}

export function recordAnswer(
  vesk: Readonly<StoredVesk>,
  user: LearnerUser,
  { choices, text }: Answer,
  isRight: boolean | null,
  store: Store,
) {
  const given = { answer: answerStateOf(isRight), answer_text: text, choice_ids: choices };
  change(vesk, user, (_, now) => ({ ...given, answer_date: now }), store);
}

export const keyOf = ({ id, guest_id }: LearnerUser) =>
  id === null ? `guest ${guest_id}` : `${id}`;

/** Each learner counts once, however often they come back. */
export function recordListView(
  { id, watched, learners = {} }: Readonly<StoredPlaylist>,
  user: LearnerUser,
  store: Store,
) {
  const key = keyOf(user);
  if (Object.hasOwn(learners, key)) return;
  store.playlists.change(id, { watched: watched + 1, learners: { ...learners, [key]: false } });
}

/** Who has answered something takes part. */
export function recordListAnswer(
  { id, participants, answered = [] }: Readonly<StoredPlaylist>,
  user: LearnerUser,
  store: Store,
) {
  const key = keyOf(user);
  if (answered.includes(key)) return;
  store.playlists.change(id, { participants: participants + 1, answered: [...answered, key] });
}

export const recordFinish = (
  { id, learners }: Readonly<StoredPlaylist>,
  user: LearnerUser,
  store: Store,
) => store.playlists.change(id, { learners: { ...learners, [keyOf(user)]: true } });
