import { find } from './find';

const place = find('.said');

/** The one place for what the page has to tell; it is also spoken. */
export function say(text: string, tone: 'good' | 'bad' | '' = '') {
  place.textContent = text;
  place.className = `said ${tone}`;
}
