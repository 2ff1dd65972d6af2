import { getLocales } from 'expo-localization';

/** Codes such as "he", the preferred one first. Android's own `languageCode` still calls Hebrew "iw". */
export const deviceLanguages = () =>
  getLocales().map(({ languageTag }) => languageTag.split('-')[0]);
