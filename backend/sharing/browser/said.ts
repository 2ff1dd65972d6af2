import { find } from './find';

const place = find('.said');

export type Message = [text: string, tone?: 'good' | 'bad'];

/** The one place for what the page has to tell; it is also spoken. */
export function say(...[text, tone]: Message) {
  place.textContent = text;
  place.className = `said ${tone ?? ''}`;
}
