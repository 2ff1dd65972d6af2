import dayjs from 'dayjs';
import 'dayjs/locale/de';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/he';
import 'dayjs/locale/pt';
import isToday from 'dayjs/plugin/isToday';
import relativeTime from 'dayjs/plugin/relativeTime';
import { i18n } from './i18n';

dayjs.extend(relativeTime);
dayjs.extend(isToday);
dayjs.locale(i18n.language);
i18n.on('languageChanged', language => dayjs.locale(language));

/** Dates in the app's language: import it from here. */
export { dayjs };
