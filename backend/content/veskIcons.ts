import type { VeskIcon } from '@/data/content/records/veskRecords';
import { localAddress } from '../server/localAddress';

/** Strokes on a grid of 24. */
const drawings: [name: string, path: string][] = [
  ['Book', 'M4 5a2 2 0 0 1 2-2h14v18H6a2 2 0 0 1-2-2zM4 18a2 2 0 0 1 2-2h14'],
  [
    'Question',
    'M9 9a3 3 0 1 1 4.5 2.6c-1 .6-1.5 1.2-1.5 2.4M12 17.5v.1M3 12a9 9 0 1 0 18 0 9 9 0 0 0-18 0',
  ],
  ['Compass', 'M3 12a9 9 0 1 0 18 0 9 9 0 0 0-18 0M15.5 8.5l-2 5-5 2 2-5z'],
  ['Tent', 'M12 4 3 20h18zM12 12l-4 8M12 12l4 8'],
  ['Mountain', 'm3 19 6-11 4 7 2-3 6 7z'],
  ['Shield', 'M12 3 5 6v6c0 4 3 7 7 9 4-2 7-5 7-9V6zM9 12l2 2 4-4'],
  ['Chat', 'M4 5h16v11H9l-5 4z'],
  ['Tools', 'm14 6 4 4M4 20l9-9M15 3a5 5 0 0 0-4 7l3 3a5 5 0 0 0 7-4l-3 2-4-4z'],
];

export const veskIcons: VeskIcon[] = drawings.map(([name], index) => ({
  id: index + 1,
  image: localAddress(`/drawings/icons/${index + 1}.svg`),
  name,
}));

export function drawVeskIcon(id: number) {
  const path = drawings[id - 1]?.[1];
  return (
    path &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="#1253fa" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"><path d="${path}"/></svg>`
  );
}
