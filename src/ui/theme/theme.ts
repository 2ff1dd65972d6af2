import { inBrowser, IS_IOS } from '@/platform/os';
import { calcFontSize } from '@/ui/scaling/scaling';
import { colors, radii } from './palette';

export { colors, radii, tones } from './palette';

// Scaled once, when the app starts.
export const fontSizes = {
  s10: calcFontSize(10),
  s11: calcFontSize(11),
  s12: calcFontSize(12),
  s13: calcFontSize(13),
  s14: calcFontSize(14),
  s15: calcFontSize(15),
  s16: calcFontSize(16),
  s17: calcFontSize(17),
  s18: calcFontSize(18),
  s19: calcFontSize(19),
  s20: calcFontSize(20),
  s22: calcFontSize(22),
  s24: calcFontSize(24),
  s26: calcFontSize(26),
  s28: calcFontSize(28),
  s32: calcFontSize(32),
  s44: calcFontSize(44),
};
// One open family stands in for all that the app's own texts are set in; the others are for what
// creators write. Phones have the files built in (app.config.ts), browsers load them (fonts.web.ts).
const fonts = {
  GilroyBold: 'Rubik_700Bold',
  GilroyMedium: 'Rubik_500Medium',
  LucidaGrande: 'Rubik_400Regular',
  SFProRegular: 'Rubik_400Regular',
  TTNormsMedium: 'Rubik_500Medium',
  UniSans: 'Rubik_400Regular',
  AmaticSCRegular: 'AmaticSC_400Regular',
  FrankRuhlLibreRegular: 'FrankRuhlLibre_400Regular',
  FredokaRegular: 'Fredoka_400Regular',
  Arimo: 'Rubik_400Regular',
  ArimoBold: 'Rubik_700Bold',
  OpenSansHebrew: 'Rubik_400Regular',
  Ubuntu: 'Ubuntu_400Regular',
  UbuntuBold: 'Ubuntu_700Bold',
};

function familyOf(name: string) {
  // A browser shows the next font of a list until the first one has come.
  if (inBrowser) return `${name}, system-ui, sans-serif`;
  // Android calls a built-in font by its file, an iPhone by its own name: "Rubik-Bold".
  return IS_IOS ? name.replace(/_\d+/, '-') : name;
}

export const fontFamilies = Object.fromEntries(
  Object.entries(fonts).map(([key, name]) => [key, familyOf(name)]),
) as typeof fonts;

/** A round place; what stands in it is in its middle. */
export const circle = (size: number) =>
  ({
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  }) as const;

export const theme = { colors, fontSizes, fontFamilies };

export default theme;
