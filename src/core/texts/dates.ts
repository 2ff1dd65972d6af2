import dayjs from 'dayjs';
import de from 'dayjs/locale/de';
import en from 'dayjs/locale/en';
import es from 'dayjs/locale/es';
import fr from 'dayjs/locale/fr';
import he from 'dayjs/locale/he';
import pt from 'dayjs/locale/pt';
import isToday from 'dayjs/plugin/isToday';
import relativeTime from 'dayjs/plugin/relativeTime';
import { i18n } from './i18n';
import { isSupportedLanguage, type Language } from './languages';

const locales: Record<Language, typeof en> = { de, en, es, fr, he, pt };

const speak = (language: string) =>
  dayjs.locale(locales[isSupportedLanguage(language) ? language : 'en']);

dayjs.extend(relativeTime);
dayjs.extend(isToday);
speak(i18n.language);
i18n.on('languageChanged', speak);

/** Dates in the app's language: import it from here. */
export { dayjs };
