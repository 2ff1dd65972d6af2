import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';

/** Texts of one group: `prefixedT('profileScreen.title')`. */
export function useCustomTranslation(prefix: string) {
  const { t } = useTranslation();
  const prefixedT = useCallback((key: string) => t(`${prefix}.${key}`), [t, prefix]);
  return { t, prefixedT };
}
