import { type StockPhoto, stockPhotos } from './stockPhotos';
import { simplify, topicsOf } from './topics';

/** Searches for it, in the app's languages, find nothing. */
const NOTHING = new Set(['nothing', 'nada', 'כלום', 'rien', 'nichts']);

/**
 * Photos for a text in any of the app's languages. As with the big services there is always something:
 * after what fits come all others. Canoes are the exception, to have a short list too.
 */
export function searchPhotos(query: string): readonly StockPhoto[] {
  const words = simplify(query).split(/[^\p{L}\p{N}]+/u);
  if (words.some(word => NOTHING.has(word))) return [];
  const asked = words.filter(Boolean).map(topicsOf);
  const fitting = (photo: StockPhoto) =>
    asked.filter(topics => topics.some(topic => photo.topics.includes(topic))).length;
  if (asked.some(topics => topics.includes('canoe'))) {
    return stockPhotos.filter(({ topics }) => topics.includes('canoe'));
  }
  return [...stockPhotos].sort((a, b) => fitting(b) - fitting(a));
}
