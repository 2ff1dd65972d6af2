import { CountryPicker } from './CountryPicker';
import { Flag } from './Flag';
import { completePhone, findCountry, formatPhone, isPhoneComplete } from './phoneNumbers';

/** What makes a phone field of a plain one; loaded as one part when the first of them appears. */
export const phoneTools = {
  CountryPicker,
  Flag,
  completePhone,
  findCountry,
  formatPhone,
  isPhoneComplete,
};
