import { expect, test } from '@jest/globals';
import { timelineOf } from '@/test/timelineVideo';
import { newItemTimes } from './newItemTimes';

const film = { type: 'video' } as const;
const photo = { type: 'image', width: 1080, height: 1920 } as const;
const print = { type: 'image', width: 864, height: 1152 } as const;
const logo = { type: 'image', width: 400, height: 400 } as const;
const words = { type: 'text' } as const;
const music = { type: 'audio' } as const;

test.each([
  ['the first film', [''], film, 0, { start: 0, duration: 5 }],
  ['a film inside another', ['a 0-9'], film, 2, { start: 9, duration: 5, layerId: 'layer0' }],
  ['a gap that is too short', ['a 0-4, b 8-12'], film, 1, { start: 12, layerId: 'layer0' }],
  ['a gap that is long enough', ['a 0-4, b 9-12'], film, 1, { start: 4, layerId: 'layer0' }],
  ['behind the film, not the logo', ['a 0-9', 'l:image 0-20'], film, 0, { layerId: 'layer0' }],
  ['a photo over the whole frame', ['a 0-9'], photo, 0, { start: 9, layerId: 'layer0' }],
  ['a large photo lies over the film', ['a 0-9'], print, 2, { start: 2, duration: 5 }],
  ['at its end it follows the film', ['a 0-9'], print, 9, { start: 9, duration: 5 }],
  ['the next one follows it', ['a 0-9', 'p:image 0-5'], print, 0, { start: 5, layerId: 'layer1' }],
  ['a film behind a large photo', ['p:image 0-5'], film, 0, { start: 5, layerId: 'layer0' }],
  ['the first words', [''], words, 0, { start: 0, duration: 5 }],
  ['a logo lies over the film', ['a 0-9'], logo, 2, { start: 2, duration: 5 }],
  ['a logo at the end lies over the end', ['a 0-9'], logo, 9, { start: 6, duration: 3 }],
  ['a logo near the end ends with the film', ['a 0-9'], logo, 5, { start: 5, duration: 4 }],
  ['a logo longer than the film', ['a 0-3'], logo, 3, { start: 0, duration: 3 }],
  ['a logo behind another one', ['l:image 0-8'], logo, 8, { start: 8, duration: 5 }],
  ['music ends with the film', ['a 0-9, b 9-40'], music, 3, { start: 3, duration: 37 }],
  ['music without a film', [''], music, 0, { start: 0, duration: 60 }],
])('%s', (_name, lines, item, from, expected) => {
  const config = timelineOf(lines, {
    l: { width: 400, height: 400 },
    p: { width: 864, height: 1152 },
  });
  expect(newItemTimes(config, item, item.type === 'audio' ? 60 : 5, from)).toMatchObject(expected);
});
