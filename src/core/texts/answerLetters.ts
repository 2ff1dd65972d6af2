import type { Language } from './languages';

const LATIN = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';
const WITH_ENYE = 'ABCDEFGHIJKLMNÑOPQRSTUVWXYZabcdefghijklmnñopqrstuvwxyz';

/** The letters that name the answers of a question, by their place. */
export const answerLettersByLanguage: Record<Language, string> = {
  en: LATIN,
  es: WITH_ENYE,
  he: 'אבגדהוזחטיכלמנספצקרשת',
  fr: WITH_ENYE,
  de: WITH_ENYE,
  pt: LATIN,
};
