import { isSupportedLanguage, type Language } from '@/core/texts/languages';
import de from './learner_texts/de.json';
import en from './learner_texts/en.json';
import es from './learner_texts/es.json';
import fr from './learner_texts/fr.json';
import he from './learner_texts/he.json';
import pt from './learner_texts/pt.json';

export type LearnerTexts = typeof en;

const all: Record<Language, LearnerTexts> = { de, en, es, fr, he, pt };

/** The learners' pages speak the first language of the browser's list that they know. */
export function learnerTexts(accepted = ''): { lang: Language; texts: LearnerTexts } {
  const codes = accepted.split(',').map(each => each.trim().slice(0, 2).toLowerCase());
  // Some browsers still use the old code of Hebrew.
  const lang = codes.map(code => (code === 'iw' ? 'he' : code)).find(isSupportedLanguage) ?? 'en';
  return { lang, texts: all[lang] };
}
