import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { changeLanguage, initPreferedLanguage } from './preferredLanguage';

/** Texts, the language and its change. Components that only show texts use `useTranslation`. */
export function useI18n() {
  const { i18n, t } = useTranslation();
  const [initPreferedLangFinished, setFinished] = useState(false);
  const init = useCallback(() => initPreferedLanguage().then(() => setFinished(true)), []);
  return { i18n, t, changeLanguage, initPreferedLanguage: init, initPreferedLangFinished };
}
