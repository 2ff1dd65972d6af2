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

export const questionOf = (vesk: Readonly<StoredVesk>) =>
  vesk.vesk_sections.flatMap(({ questions }) => questions).at(0);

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

export const recordComment = (
  vesk: Readonly<StoredVesk>,
  user: LearnerUser,
  text: string,
  store: Store,
) => change(vesk, user, (_, now) => ({ comment_date: now, commented: true }), store, text);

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

const vesksOf = ({ vesk_shares }: Readonly<StoredPlaylist>) => vesk_shares.map(({ vesk }) => vesk);

/** Before their first vesk of the list is counted. */
export function recordListView(
  playlist: Readonly<StoredPlaylist>,
  user: LearnerUser,
  store: Store,
) {
  const isKnown = vesksOf(playlist).some(vesk => findRow(vesk, user, store)?.activity);
  store.playlists.change(playlist.id, {
    watched: playlist.watched + 1,
    participants: playlist.participants + (isKnown ? 0 : 1),
  });
}

/** The share of right answers, over all who have finished the quiz. */
export function recordFinish(playlist: Readonly<StoredPlaylist>, user: LearnerUser, store: Store) {
  if (!playlist.is_quiz) return;
  const answers = vesksOf(playlist)
    .map(vesk => findRow(vesk, user, store)?.activity?.answer)
    .filter(answer => answer?.startsWith(`${EAnswerState.ANSWERED}_`));
  if (answers.length === 0) return;
  const right = answers.filter(answer => answer === EAnswerState.ANSWERED_CORRECT).length;
  const score = (100 * right) / answers.length;
  const others = playlist.success_rate === null ? 0 : Math.max(playlist.participants - 1, 0);
  const all = (playlist.success_rate ?? 0) * others + score;
  store.playlists.change(playlist.id, { success_rate: Math.round(all / (others + 1)) });
}
