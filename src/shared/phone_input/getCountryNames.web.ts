/** The names of countries by their code, as the browser knows them. */
export function getCountryNames(language: string) {
  const names = new Intl.DisplayNames([language, 'en'], { type: 'region' });
  return (country: string) => names.of(country) ?? country;
}
