import { ESummaryCardFont, type SummaryCard } from '@/data/content/records/veskRecords';
import { generateFrontendId } from '@/data/content/question/frontendIds';
import {
  type CardPalette,
  defaultCardPalette,
  getRndCardColor,
  summaryCardColors,
} from './summaryCardColors';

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

/** The texts of the AI, each in another colour. */
export const proposeSummaryCards = (texts: string[]) =>
  texts.map((text, index) => generateSummaryCard(false, undefined, summaryCardColors[index], text));

/** Named for its use in `filter`: true for a card that has a text. */
export const filterIfCardIsEmpty = ({ text }: Pick<SummaryCard, 'text'>): boolean =>
  Boolean(text?.trim());

/** What learners get: an empty card is none. */
export const writtenCards = (cards: SummaryCard[]) =>
  cards.filter(filterIfCardIsEmpty).map((card, order) => ({ ...card, order }));
