import { hasChoices } from '@/data/content/records/veskRecords';
import type { Store } from '../store/Store';
import type { StoredVesk } from './contentRecords';
import { EAnswerState, EChannel, questionOf, type StoredLearner } from './learnerRecords';

/** A vesk's learners, and a guest for each who was only counted, before there were rows of them. */
export function learnersOf(vesk: Readonly<StoredVesk>, store: Store): Readonly<StoredLearner>[] {
  const learners = store.learners.all().filter(each => each.vesk === vesk.id);
  return [...learners, ...earlyGuests(vesk)];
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
