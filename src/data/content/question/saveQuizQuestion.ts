import { call, put, type SagaGenerator } from 'typed-redux-saga';
import {
  sectionOf,
  ESectionType,
  type VeskRecord,
  type VeskSection,
} from '@/data/content/records/veskRecords';
import { updateFeedVesk } from '@/data/content/vesks/veskActions';
import { fetchVesk, postAndUpdateVesk } from '@/data/content/vesks/veskApi';
import { formatQuestionSection } from './formatQuestionToServer';
import type { VeskQuestionState } from './veskQuestionState';

const NAME_LENGTH = 40;
const type = ESectionType.QUESTION;

interface Parts {
  vesk_sections: { type: string }[];
}

/** In a quiz the vesk is its question: it bears the first words as its name, and the picture as its cover. */
const withQuestion = (vesk: Parts, question: VeskQuestionState) => ({
  ...vesk,
  subject: [...question.text.trim()].slice(0, NAME_LENGTH).join(''),
  vesk_sections: [
    ...vesk.vesk_sections.filter(section => section.type !== type),
    formatQuestionSection(question),
  ],
});

/** New vesks that came with their question. */
const made = new WeakMap<VeskQuestionState, VeskRecord>();

/** A question without a picture comes along at once. */
export async function makeQuizVesk(vesk: Parts, question?: VeskQuestionState) {
  if (!question || question.media) return postAndUpdateVesk(vesk);
  const answer = await postAndUpdateVesk(withQuestion(vesk, question));
  made.set(question, answer.data);
  return answer;
}

export function* saveQuizQuestion(
  veskId: number,
  question: VeskQuestionState,
): SagaGenerator<VeskSection> {
  let saved = made.get(question);
  made.delete(question);
  if (!saved) {
    const { data: stored } = yield* call(fetchVesk, veskId);
    const { linked_cover_url: cover } = stored;
    const hasOtherCover = cover && cover !== sectionOf(stored, type)?.media?.image_url;
    const linked_cover_url = hasOtherCover ? cover : (question.media?.image_url ?? null);
    const whole = { ...withQuestion(stored, question), linked_cover_url };
    saved = (yield* call(postAndUpdateVesk, whole)).data;
  }
  const { vesk_sections: _, ...vesk } = saved;
  yield* put(updateFeedVesk({ veskId, vesk }));
  return sectionOf(saved, type)!;
}
