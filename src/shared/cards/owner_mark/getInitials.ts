/** First letters of the first and the last word; words are separated by single spaces. */
export function getInitials(name = '') {
  const words = name.split(' ');
  const ends = words.length > 1 ? [words[0], words[words.length - 1]] : words;
  return ends
    .map(word => [...word][0] ?? '')
    .join('')
    .toUpperCase();
}
