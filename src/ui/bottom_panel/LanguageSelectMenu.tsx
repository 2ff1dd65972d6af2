import { useI18n } from '@/core/texts/useI18n';
import { APP_LANGUAGES } from '@/core/texts/languages';
import type { MenuProps } from './bottomPanelMenus';
import { MenuList } from './MenuList';

export function LanguageSelectMenu({ onClosePanel }: MenuProps<'LanguageSelectMenu'>) {
  const { i18n, changeLanguage } = useI18n();

  return (
    <MenuList
      entries={APP_LANGUAGES.map(({ lang, title }) => ({
        key: lang,
        title,
        isActive: lang === i18n.language,
        onPress: () => onClosePanel(() => changeLanguage(lang)),
      }))}
    />
  );
}
