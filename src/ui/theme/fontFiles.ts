import { AmaticSC_400Regular } from '@expo-google-fonts/amatic-sc/400Regular';
import { FrankRuhlLibre_400Regular } from '@expo-google-fonts/frank-ruhl-libre/400Regular';
import { Fredoka_400Regular } from '@expo-google-fonts/fredoka/400Regular';
import { Rubik_400Regular } from '@expo-google-fonts/rubik/400Regular';
import { Rubik_500Medium } from '@expo-google-fonts/rubik/500Medium';
import { Rubik_700Bold } from '@expo-google-fonts/rubik/700Bold';
import { Ubuntu_400Regular } from '@expo-google-fonts/ubuntu/400Regular';
import { Ubuntu_700Bold } from '@expo-google-fonts/ubuntu/700Bold';

/** What every screen is set in. */
export const startFontFiles = { Rubik_400Regular, Rubik_500Medium, Rubik_700Bold };

/** Every font of the theme, under the name that it gives it. */
export const fontFiles: Record<string, number> = {
  ...startFontFiles,
  AmaticSC_400Regular,
  FrankRuhlLibre_400Regular,
  Fredoka_400Regular,
  Ubuntu_400Regular,
  Ubuntu_700Bold,
};
