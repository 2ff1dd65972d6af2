import { useEffect } from 'react';
import { i18n } from '@/app/core/texts/i18n';
import { isRtlByLang, isSupportedLanguage } from '@/app/core/texts/languages';
import { layoutDirection } from '@/platform/layout_direction/layoutDirection';
import { pageQuery } from '@/platform/page/pageQuery';

/** `&lang=he` shows the gallery in Hebrew and leaves the stored language as it is. */
export function useAskedLanguage() {
  useEffect(() => {
    const asked = new URLSearchParams(pageQuery).get('lang');
    if (!isSupportedLanguage(asked) || asked === i18n.language) return;
    layoutDirection.set(isRtlByLang[asked]);
    void i18n.changeLanguage(asked);
  }, []);
}
