import { useSyncExternalStore } from 'react';
import { i18n } from '@/core/texts/i18n';

const subscribe = (listener: () => void) => {
  i18n.on('languageChanged', listener);
  return () => i18n.off('languageChanged', listener);
};

const getLanguage = () => i18n.language;

/** Also works before the texts are in. */
export const useLanguage = () => useSyncExternalStore(subscribe, getLanguage, getLanguage);
