import { colors } from '@/ui/theme/palette';
import { EQuestionType } from '@/data/content/records/veskRecords';

/** Of the card that a question stands on, for its creator and for learners: it tells the types apart. */
export const questionCardColors: Record<EQuestionType, string> = {
  [EQuestionType.MULTI_CHOICE]: colors.blueSticky,
  [EQuestionType.OPEN_ENDED]: colors.orangeSticky,
  [EQuestionType.SURVEY]: colors.turqSticky,
};
