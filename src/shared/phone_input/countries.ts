import { getCountries, getCountryCallingCode } from 'libphonenumber-js/min';
import { getCountryNames } from './getCountryNames';

export interface Country {
  code: string;
  name: string;
  /** With its "+". */
  dialCode: string;
  /** What a search goes by: names, code and short name, without accents. */
  words: string;
}

/** What people call them instead of their code. */
const shortNames: Record<string, string> = { GB: 'uk', US: 'usa', AE: 'uae' };

const simplify = (text: string) =>
  text
    .normalize('NFD')
    // Accents, and the vowel points of Hebrew.
    .replace(/[\u0300-\u036f\u0591-\u05c7]/g, '')
    .replace(/[\s&().,’'-]+/g, ' ')
    .trim()
    .toLowerCase();

/** Every country with a dial code, by name. */
export function listCountries(language: string): Country[] {
  const nameOf = getCountryNames(language);
  const englishNameOf = getCountryNames('en');
  return getCountries()
    .map(code => ({
      code,
      name: nameOf(code),
      dialCode: `+${getCountryCallingCode(code)}`,
      words: [nameOf(code), englishNameOf(code), code, shortNames[code] ?? '']
        .map(simplify)
        .join(' '),
    }))
    .sort((a, b) => a.name.localeCompare(b.name, language));
}

/** Names that begin with the text come first, then those with such a word, then all that hold it. */
export function searchCountries(countries: Country[], text: string) {
  const dialCode = /^\s*(?:\+|00)?\s*(\d+)\s*$/.exec(text)?.[1];
  if (dialCode) return countries.filter(country => country.dialCode.startsWith(`+${dialCode}`));
  const wanted = simplify(text);
  if (!wanted) return countries;
  const fits = [
    ({ words }: Country) => words.startsWith(wanted),
    ({ words }: Country) => words.includes(` ${wanted}`),
    ({ words }: Country) => words.includes(wanted),
  ];
  return [...new Set(fits.flatMap(fit => countries.filter(fit)))];
}
