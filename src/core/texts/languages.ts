const LATIN = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';
const WITH_ENYE = 'ABCDEFGHIJKLMNÑOPQRSTUVWXYZabcdefghijklmnñopqrstuvwxyz';
const HEBREW = 'אבגדהוזחטיכלמנספצקרשת';

/**
 * The languages of the app, in the order of the menu, each in its own name. One that isn't offered
 * speaks to those who have it on their device. `letters` name the answers of a question.
 */
export const languages = [
  { code: 'he', ownName: 'עברית', isRtl: true, isOffered: true, letters: HEBREW },
  { code: 'en', ownName: 'English', isRtl: false, isOffered: true, letters: LATIN },
  { code: 'es', ownName: 'Español', isRtl: false, isOffered: true, letters: WITH_ENYE },
  { code: 'de', ownName: 'Deutsch', isRtl: false, isOffered: true, letters: WITH_ENYE },
  { code: 'fr', ownName: 'Français', isRtl: false, isOffered: false, letters: WITH_ENYE },
  { code: 'pt', ownName: 'Português', isRtl: false, isOffered: true, letters: LATIN },
] as const;

type Entry = (typeof languages)[number];
export type Language = Entry['code'];

const byLanguage = <Value>(read: (language: Entry) => Value) =>
  Object.fromEntries(languages.map(each => [each.code, read(each)])) as Record<Language, Value>;

export const isRtlByLang = byLanguage(({ isRtl }) => isRtl);

export const answerLettersByLanguage = byLanguage(({ letters }) => letters);

export const APP_LANGUAGES = languages
  .filter(({ isOffered }) => isOffered)
  .map(({ code, ownName }) => ({ lang: code, title: ownName }));

export const isSupportedLanguage = (code: unknown): code is Language =>
  typeof code === 'string' && Object.hasOwn(isRtlByLang, code);
