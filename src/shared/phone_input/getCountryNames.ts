import { isSupportedLanguage, type Language } from '@/core/texts/languages';
import de from './country_names/de.json';
import en from './country_names/en.json';
import es from './country_names/es.json';
import fr from './country_names/fr.json';
import he from './country_names/he.json';
import pt from './country_names/pt.json';

const tables: Record<Language, Record<string, string>> = { de, en, es, fr, he, pt };

/** The names of countries by their code. The phones' script engine knows none. */
export function getCountryNames(language: string) {
  const table = tables[isSupportedLanguage(language) ? language : 'en'];
  return (country: string) => table[country] ?? country;
}
