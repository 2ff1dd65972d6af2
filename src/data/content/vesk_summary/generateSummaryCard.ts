import { ESummaryCardFont, type SummaryCard } from '@/data/content/records/veskRecords';
import { generateFrontendId } from '@/data/content/vesk_question/frontendIds';
import { type CardPalette, defaultCardPalette, getRndCardColor } from './summaryCardColors';

/** Without a palette entry the card gets a random colour, unlike the previous card's. */
export const generateSummaryCard = (
  isDefault = false,
  previousCardColor?: string,
  palette?: CardPalette,
  text?: string,
): SummaryCard => ({
  id: generateFrontendId(),
  text: text ?? '',
  font: ESummaryCardFont.TYPEWRITER,
  align: 'center',
  size: 'normal',
  color: isDefault
    ? defaultCardPalette.cardColor
    : (palette?.cardColor ?? getRndCardColor(previousCardColor)),
  background: null,
  order: null,
});

/** Named for its use in `filter`: true for a card that has a text. */
export const filterIfCardIsEmpty = ({ text }: Pick<SummaryCard, 'text'>): boolean =>
  Boolean(text?.trim());
