import type { AnswerChoice } from '@/data/content/records/veskRecords';
import { generateFrontendId } from './frontendIds';

export const createAnswer = (): AnswerChoice => ({
  id: generateFrontendId(),
  text: '',
  is_correct: false,
  order: null,
});
