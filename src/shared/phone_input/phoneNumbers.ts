import {
  AsYouType,
  isPossiblePhoneNumber,
  isSupportedCountry,
  type CountryCode,
} from 'libphonenumber-js/min';
import metadata from 'libphonenumber-js/metadata.min';

function read(text: string, country?: string) {
  const typed = new AsYouType(country && isSupportedCountry(country) ? country : undefined);
  return { typed, formatted: typed.input(text) };
}

/** Groups the digits of an international number, complete or not. */
export function formatPhone(text: string) {
  const { typed, formatted } = read(text);
  const start = `+${typed.getCallingCode()}`;
  const number = typed.getNumberValue();
  // By habit people go on with the 0 that only calls within their country start with.
  const hasSpareZero = formatted.replace(/ /g, '').startsWith(`${start}0`);
  if (!number || !hasSpareZero || number.startsWith(`${start}0`)) return formatted;
  return read(number).formatted;
}

/** The international number for one that was written as in its own country. */
export const completePhone = (text: string, country?: string): string =>
  read(text, country).typed.getNumberValue() ?? '';

/**
 * The country of a number. Some share their dial code: until the digits tell, it is the first of the
 * preferred ones that has it, else the largest.
 */
export function findCountry(text: string, preferred: Array<string | undefined>) {
  const { typed } = read(text);
  const code = typed.getCallingCode();
  const candidates: CountryCode[] = (code && metadata.country_calling_codes[code]) || [];
  return (
    typed.getCountry() ??
    candidates.find(country => preferred.includes(country)) ??
    candidates.find(country => isSupportedCountry(country))
  );
}

/** Goes by the length alone: new ranges of numbers open faster than apps are updated. */
export const isPhoneComplete = (text: string) => isPossiblePhoneNumber(text);
