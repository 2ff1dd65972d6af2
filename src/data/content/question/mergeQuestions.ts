import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { isChangedOnBoth, mergeFields } from '@/data/content/saving/mergeChanges';
import type { VeskQuestionState } from './veskQuestionState';

/**
 * The question with what another device has changed of it. Answers belong together with their mark of
 * the right one: they are changed as a whole.
 */
export function mergeQuestions(
  loaded: VeskQuestionState,
  stored: VeskQuestionState,
  here: VeskQuestionState,
): { merged: VeskQuestionState; overwritten: UnsavedPart[] } {
  if (!loaded.isCreated || !stored.isCreated) return { merged: here, overwritten: [] };
  const partsOf = ({ type, text, media, answers, isMultiChoice }: VeskQuestionState) => ({
    type,
    text,
    media,
    answers,
    isMultiChoice,
  });
  const [before, now, mine] = [loaded, stored, here].map(partsOf);
  return {
    merged: { ...here, ...mergeFields(before, now, mine) },
    overwritten: isChangedOnBoth(before, now, mine) ? ['question'] : [],
  };
}
