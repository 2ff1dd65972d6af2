import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useI18n } from '@/core/texts/useI18n';
import { APP_LANGUAGES, type Language } from '@/core/texts/languages';
import type { MenuProps } from './bottomPanelMenus';
import { MenuList } from './MenuList';

export function LanguageSelectMenu({ onClosePanel }: MenuProps<'LanguageSelectMenu'>) {
  const dispatch = useDispatch();
  const { i18n, changeLanguage } = useI18n();

  const choose = (lang: Language) => {
    const props = { from_language: i18n.language, to_language: lang };
    dispatch(trackEvent({ event: 'change_language', props }));
    void changeLanguage(lang);
  };

  return (
    <MenuList
      entries={APP_LANGUAGES.map(({ lang, title }) => ({
        key: lang,
        title,
        isActive: lang === i18n.language,
        onPress: () => onClosePanel(() => choose(lang)),
      }))}
    />
  );
}
