import type { TextKey } from './textKey';

/** The key of a language's name. Which languages there are the server says. */
export const localeName = (locale: string) => `locales.${locale}` as TextKey;
