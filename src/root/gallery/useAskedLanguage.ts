import { useEffect } from 'react';
import { i18n } from '@/core/texts/i18n';
import { isRtlByLang, isSupportedLanguage } from '@/core/texts/languages';
import { layoutDirection } from '@/platform/layout_direction/layoutDirection';
import { pageQuery } from '@/platform/page/pageQuery';
import { useLanguage } from '@/root/start/useLanguage';

const asked = new URLSearchParams(pageQuery).get('lang');

/**
 * `&lang=he` shows the gallery in Hebrew and leaves the stored language as it is. Answers whether
 * the language is the asked one by now: drawings that point somewhere turn only when first drawn.
 */
export function useAskedLanguage() {
  const isSpoken = useLanguage() === asked || !isSupportedLanguage(asked);
  useEffect(() => {
    if (isSpoken || !isSupportedLanguage(asked)) return;
    layoutDirection.set(isRtlByLang[asked]);
    void i18n.changeLanguage(asked);
  }, [isSpoken]);
  return isSpoken;
}
