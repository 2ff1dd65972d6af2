/** A "+" and the 15 digits of the longest numbers. */
const MOST_CHARACTERS = 16;

interface Entry {
  /** The text before the change. */
  before: string;
  changed: string;
  /** How many characters stand after the caret. */
  rest: number;
  /** Made by the Delete key, which takes what follows the caret. */
  isForward?: boolean;
}

interface PhoneRules {
  /** "+" and the dial code that the field starts from again. */
  prefix: string;
  /** Groups the digits of an international number. */
  format: (number: string) => string;
  /** Makes an international number of one that was written as in its own country. */
  complete: (number: string) => string;
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Arabic, Persian and full-width digits have their value in the last bits. */
const toLatinDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9\uff10-\uff19]/g, digit =>
    String(digit.charCodeAt(0) % 16),
  );

/** Where the caret stands when so many digits follow it: right after the one before it. */
export function placeCaret(text: string, digitsAfter: number) {
  let at = text.length;
  for (let left = digitsAfter; left > 0 && at > 0;) {
    at--;
    if (/\d/.test(text[at])) left--;
  }
  while (digitsAfter > 0 && /\s/.test(text[at - 1])) at--;
  return at;
}

/** What becomes of the field when its text was typed into, pasted over or filled in. */
export function readPhoneEntry({ before, changed, rest, isForward }: Entry, rules: PhoneRules) {
  const text = toLatinDigits(changed).replace(/^\s*00/, '+');
  const atEnd = (number: string) => ({ number, digitsAfter: 0 });

  if (!text.includes('+')) {
    const isOnlyPlusGone = digitsOf(text) === digitsOf(before);
    if (isOnlyPlusGone || !digitsOf(text)) return atEnd(rules.prefix);
    return atEnd(rules.format(rules.complete(text) || rules.prefix));
  }

  const following = text.slice(text.length - rest);
  const [, ...numbers] = text.slice(0, text.length - rest).split('+');
  let after = digitsOf(following);
  let until = digitsOf(text.slice(0, text.length - rest));
  const pasted = digitsOf(numbers.at(-1) ?? '');
  // A whole number takes the place of the one that it was pasted into.
  if (pasted && (numbers.length > 1 || following.includes('+')))
    return atEnd(rules.format(`+${pasted}`.slice(0, MOST_CHARACTERS)));
  // Nothing stands before the "+".
  if (following.includes('+')) [until, after] = [after + until, ''];
  // Only a gap was deleted: it comes back, and the digit beside it was meant.
  if (text.length < before.length && until + after === digitsOf(before)) {
    if (isForward) after = after.slice(1);
    else until = until.slice(0, -1);
  }
  const number = rules.format(`+${until}${after}`.slice(0, MOST_CHARACTERS));
  return { number, digitsAfter: after.length };
}
