import { deviceLanguages } from '@/platform/device/deviceLanguages';
import { layoutDirection } from '@/platform/layout_direction/layoutDirection';
import { links } from '@/platform/links/links';
import { inBrowser, isWeb } from '@/platform/os';
import { restartApp } from '@/platform/restart/restartApp';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost, getIdentity } from '@/core/host/host';
import { gtmSetUserProps } from '@/core/tracking/userIdentity';
import { agreeToLeave, getUnsavedParts } from '@/core/unsaved_work/unsavedWork';
import { i18n } from './i18n';
import { isRtlByLang, isSupportedLanguage, type Language } from './languages';

const STORED_LANGUAGE = 'language';

/** The language to use when none is stored. */
const getLng = (): Language => deviceLanguages().find(isSupportedLanguage) ?? 'en';

/** In browsers the app begins in a language of its own; pages go by the browser's. */
const languageOfPages = () => (inBrowser ? navigator.language.split('-')[0] : getLng());

/** For the addresses of pages outside the app, which know the device's language but no choice. */
export const chosenLanguageQuery = () =>
  isSupportedLanguage(i18n.language) && i18n.language !== languageOfPages()
    ? `&lang=${i18n.language}`
    : '';

const readStoredLanguage = () => deviceStorage.getItem(STORED_LANGUAGE).catch(() => null);
// A device that can't store forgets the choice at the next start; nothing else depends on it.
const storeLanguage = (language: Language) =>
  deviceStorage.setItem(STORED_LANGUAGE, language).catch(() => undefined);

async function setLanguage(language: Language) {
  await i18n.changeLanguage(language);
  if (inBrowser) document.documentElement.lang = language;
}

/** Applies the stored language, else the device's. Runs once a start. */
export async function initPreferedLanguage() {
  const stored = await readStoredLanguage();
  const language = isSupportedLanguage(stored) ? stored : getLng();
  await setLanguage(language);
  await storeLanguage(language);
  // A phone that has to be mirrored starts again, and only then follows the link that opened it.
  if (layoutDirection.set(isRtlByLang[language])) await restartApp();
  else links.endInitial();
}

/** Longest wait for the report of the change before the restart, ms. */
const REPORT_TIME = 500;

/** The app restarts in the new language. */
export function changeLanguage(language: Language) {
  const props = { from_language: i18n.language, to_language: language };
  coreHost().dispatch(trackEvent({ event: 'change_language', props }));
  if (language === i18n.language) return;
  // A phone can't turn its layout round without a restart, which ends uploads and nothing else.
  const isTurned = !isWeb && isRtlByLang[language] !== layoutDirection.isRtl();
  const parts = isTurned ? getUnsavedParts(true).filter(part => part === 'upload') : [];
  agreeToLeave(() => void restartIn(language), { isSignOut: true, parts });
}

async function restartIn(language: Language) {
  // First: what is drawn anew for the language asks for the direction, too.
  const isTurned = layoutDirection.set(isRtlByLang[language]);
  await setLanguage(language);
  await storeLanguage(language);
  gtmSetUserProps(getIdentity().user?.id, { language });
  await new Promise(resolve => setTimeout(resolve, REPORT_TIME));
  // The app speaks it already; a restart would only end what isn't saved or sent yet.
  if (isTurned || getUnsavedParts(true).length === 0) await restartApp();
}
