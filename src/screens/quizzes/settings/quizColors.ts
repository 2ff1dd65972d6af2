// Stored with each quiz, so they are data and no part of the theme.
export const backgroundColors = [
  '#000000',
  '#26547C',
  '#EF476F',
  '#FFD166',
  '#06D6A0',
  '#FFFCF9',
] as const;

export const questionColors = [
  '#FFFFFF',
  '#809BCE',
  '#95B8D1',
  '#B8E0D2',
  '#D6EADF',
  '#EAC4D5',
] as const;
