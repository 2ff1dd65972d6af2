import { expect, test } from '@jest/globals';
import { completePhone, formatPhone } from './phoneNumbers';
import { placeCaret, readPhoneEntry } from './phoneEntry';

const rules = {
  prefix: '+972',
  format: formatPhone,
  complete: (number: string) => completePhone(number, 'US'),
};

/** Texts with "|" at the caret. */
function enter(before: string, changed: string, isForward = false) {
  const rest = changed.length - 1 - changed.indexOf('|');
  const entry = { before, changed: changed.replace('|', ''), rest, isForward };
  const { number, digitsAfter } = readPhoneEntry(entry, rules);
  const caret = placeCaret(number, digitsAfter);
  return `${number.slice(0, caret)}|${number.slice(caret)}`;
}

test.each([
  ['a digit at the end', '+1 202 555', '+1 202 5550|', '+1 202 555 0|'],
  ['a digit in the middle', '+1 202 555 014', '+1 2029| 555 014', '+1 202 9|55 5014'],
  ['a digit before the plus', '+1', '2|+1', '+1 2|'],
  ['a letter', '+1 202 555', '+1 2x|02 555', '+1 2|02 555'],
  ['a sixteenth digit', '+123456789012345', '+1234567890123456|', '+1 23456789012345|'],
  ['Arabic digits', '+', '+٩٧٢٥٤|', '+972 54|'],
  ['the habitual zero after a dial code', '+972', '+9720|', '+972|'],
  ['the gap before the caret deleted', '+1 202 555 0143', '+1 202 555|0143', '+1 202 55|0 143'],
  ['the plus deleted', '+1 202 555 0143', '|1 202 555 0143', '+972|'],
  ['everything deleted', '+1 202 555 0143', '|', '+972|'],
  ['a national number over it', '+1', '(202) 555-0143|', '+1 202 555 0143|'],
  ['a number with 00', '+1', '0044 7400 123456|', '+44 7400 123456|'],
  ['a number behind another', '+1 202', '+1 202+33612345678|', '+33 6 12 34 56 78|'],
  ['a number before another', '+1 202', '+33612345678|+1 202', '+33 6 12 34 56 78|'],
  ['a number into another', '+1 202', '+1 2+33612345678|02', '+33 6 12 34 56 78|'],
])('makes a number of %s', (_name, before, changed, after) => {
  expect(enter(before, changed)).toBe(after);
});

test('the Delete key takes the digit behind a gap', () => {
  expect(enter('+1 202 555 0143', '+1|202 555 0143', true)).toBe('+1| 025550143');
});
