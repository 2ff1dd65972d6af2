export const dayOf = (date: string, lang: string) =>
  new Date(date).toLocaleDateString(lang, { day: 'numeric', month: 'short' });
