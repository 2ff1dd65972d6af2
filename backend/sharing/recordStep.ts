import { type QuestionRecord, hasRightAnswer } from '@/data/content/records/veskRecords';
import type { StoredUser } from '../accounts/accountRecords';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import {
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

/** Null where there is no right and wrong. */
export function judge({ type, choices }: QuestionRecord, answer: Answer) {
  const right = choices.filter(({ is_correct }) => is_correct).map(({ id }) => id);
  if (!hasRightAnswer(type) || right.length === 0) return { isRight: null, right: [] };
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

function change(
  vesk: Readonly<StoredVesk>,
  user: LearnerUser,
  fields: (activity: LearnerActivity, now: string) => Partial<LearnerActivity>,
  store: Store,
  comment?: string,
) {
  const now = new Date().toISOString();
  const row: StoredLearner = findRow(vesk.id, user, store) ?? {
    id: store.newId('learners'),
    vesk: vesk.id,
    user,
    channel: EChannel.organically,
    attribute_values: [],
    comments: [],
  };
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
  const { ANSWERED, ANSWERED_CORRECT, ANSWERED_INCORRECT } = EAnswerState;
  const answer = isRight === null ? ANSWERED : isRight ? ANSWERED_CORRECT : ANSWERED_INCORRECT;
  const given = { answer, answer_text: text, choice_ids: choices };
  change(vesk, user, (_, now) => ({ ...given, answer_date: now }), store);
}

const keyOf = ({ id, guest_id }: LearnerUser) => (id === null ? `guest ${guest_id}` : `${id}`);

/** Each learner counts once, however often they come back. */
export function recordListView(
  { id, watched, participants, learners = {} }: Readonly<StoredPlaylist>,
  user: LearnerUser,
  store: Store,
) {
  const key = keyOf(user);
  if (Object.hasOwn(learners, key)) return;
  store.playlists.change(id, {
    watched: watched + 1,
    participants: participants + 1,
    learners: { ...learners, [key]: null },
  });
}

/** The share of right answers, over all who have finished the quiz; the last time counts. */
export function recordFinish(playlist: Readonly<StoredPlaylist>, user: LearnerUser, store: Store) {
  const { id, is_quiz, vesk_shares, participants, success_rate, learners = {} } = playlist;
  const answers = vesk_shares
    .map(({ vesk }) => findRow(vesk, user, store)?.activity?.answer)
    .filter(answer => answer?.startsWith(`${EAnswerState.ANSWERED}_`));
  if (!is_quiz || answers.length === 0) return;
  const right = answers.filter(answer => answer === EAnswerState.ANSWERED_CORRECT).length;
  const score = (100 * right) / answers.length;

  const key = keyOf(user);
  const { [key]: before, ...others } = learners;
  const results = Object.values(others).filter(result => result !== null);
  // Those of whom only the number is known were there before anybody was noted by name.
  const unnamed =
    success_rate === null ? 0 : Math.max(0, participants - Object.keys(learners).length);
  const known = results.length + unnamed;
  const sum = (success_rate ?? 0) * (known + (before == null ? 0 : 1)) - (before ?? 0);
  store.playlists.change(id, {
    success_rate: Math.round((10 * (sum + score)) / (known + 1)) / 10,
    learners: { ...learners, [key]: score },
  });
}
