import { ESectionType, type SummaryCard } from '@/data/content/records/veskRecords';
import { removeFrontendIds } from '@/data/content/question/frontendIds';

const formatSummaryCardsToServer = (cards: SummaryCard[]) => removeFrontendIds(cards);

export const formatSummarySection = (cards: SummaryCard[]) => ({
  type: ESectionType.SUMMARY,
  summary_cards: formatSummaryCardsToServer(cards),
  media: null,
});
