export interface CardPalette {
  /** The strong tone, on buttons and swatches. */
  labelColor: string;
  /** The light tone that fills the card. */
  cardColor: string;
}

export const defaultCardPalette: CardPalette = { labelColor: '#a340f2', cardColor: '#e0c5f6' };

/** Stored with the cards, so they are data and no part of the theme. */
export const summaryCardColors: CardPalette[] = [
  { labelColor: '#e9de1d', cardColor: '#fbf7bf' },
  { labelColor: '#e99c1d', cardColor: '#ffe4cb' },
  { labelColor: '#f76868', cardColor: '#ffc5c5' },
  { labelColor: '#ff3ba0', cardColor: '#ffd5eb' },
  { labelColor: '#1d9ce9', cardColor: '#cceafc' },
  { labelColor: '#1de9c3', cardColor: '#c8fef4' },
  { labelColor: '#9ce91d', cardColor: '#e0f5bc' },
  { ...defaultCardPalette },
];

export const getRndCardColor = (excludedCardColor?: string): string => {
  const candidates = summaryCardColors.filter(({ cardColor }) => cardColor !== excludedCardColor);
  return candidates[Math.floor(Math.random() * candidates.length)].cardColor;
};
