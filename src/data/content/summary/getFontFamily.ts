import { ESummaryCardFont } from '@/data/content/records/veskRecords';
import type { theme as appTheme } from '@/ui/theme/theme';

const families = {
  [ESummaryCardFont.CLASSIC]: 'FrankRuhlLibreRegular',
  [ESummaryCardFont.TYPEWRITER]: 'FredokaRegular',
  [ESummaryCardFont.HANDWRITING]: 'AmaticSCRegular',
} as const;

export const fontTypes = Object.values(ESummaryCardFont);

export const getFontFamily = (theme: typeof appTheme, font: string): string | undefined =>
  Object.hasOwn(families, font)
    ? theme.fontFamilies[families[font as ESummaryCardFont]]
    : undefined;
