import { useTranslation } from 'react-i18next';
import { answerLettersByLanguage, isSupportedLanguage } from './languages';

/** Of the answer at this place, from 0. */
export function useAnswerLetter(index: number): string {
  const { language } = useTranslation().i18n;
  return answerLettersByLanguage[isSupportedLanguage(language) ? language : 'en'][index];
}
