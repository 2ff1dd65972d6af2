/** The languages on offer, in the order of the menu. Each stands in its own name. */
export const APP_LANGUAGES = [
  { lang: 'he', title: 'עברית' },
  { lang: 'en', title: 'English' },
  { lang: 'es', title: 'Español' },
  { lang: 'de', title: 'Deutsche' },
  { lang: 'pt', title: 'Português' },
] as const;
