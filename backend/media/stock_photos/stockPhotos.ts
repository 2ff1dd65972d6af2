import { color, type Scene } from './paint';
import { dunes, forest, mountains } from './scenes/landscapes';
import { aurora, balloons, camp, city, sparkle } from './scenes/nights';
import { canoeing, cycling, team } from './scenes/people';
import { books, keyboard, shop } from './scenes/shelves';
import { beach, clouds, field, sea } from './scenes/shores';
import { fruit, leaves, notes, pencils, pills } from './scenes/stillLifes';
import { marble, paper, wood } from './scenes/surfaces';
import { boots, cup, lay, notebook, parcel, pen } from './scenes/tables';
import type { Topic } from './topics';

export interface StockPhoto {
  id: number;
  topics: readonly Topic[];
  scene: Scene;
}

const hues = (...names: string[]) => names.map(color);
const bright = hues('#e8433f', '#f6b52e', '#2f7fd6', '#e86aa6', '#35a56f', '#7a55c7');
const calm = hues('#8c3b34', '#c08a3e', '#2f5673', '#47694f', '#6d4a66', '#d9c7a3');
const soft = hues('#f2b8b0', '#f3d9a4', '#a9cfd8', '#cfc0e3', '#b9d6b0');
const sticky = hues('#ffe46b', '#ffb3c7', '#a8e0ff', '#c6f0a0');
const white = color('#fafafa');
const oak = wood(color('#b9855a'), 1);
const pine = wood(color('#e0c4a0'), 3);
const walnut = wood(color('#8a6a50'), 5);
const stone = marble(2);

const desk = (ground: Scene, ink: string, paint: string, turned: number) =>
  lay(
    lay(ground, [-0.01, 0.5, turned, 1.2], notebook(color(ink))),
    [0.08, 0.8, turned + 32, 1.25],
    pen(color(paint)),
  );

const photos: [Topic[], Scene][] = [
  [['mountain', 'lake', 'sunset'], mountains({ light: 'golden', seed: 3, lake: 0.58 })],
  [['coffee', 'breakfast'], lay(oak, [0, 0.5, 0, 1.55], cup(white))],
  [['team', 'success', 'sunset'], team({ light: 'golden', seed: 1, count: 4 })],
  [['beach', 'sea', 'travel'], beach({ seed: 1, slant: 24 })],
  [['writing', 'learning', 'office'], desk(pine, '#2b3d70', '#1d2a4d', -9)],
  [['forest', 'fog'], forest({ light: 'mist', seed: 1 })],
  [['colours', 'school', 'creativity'], pencils({ seed: 1, hues: bright })],
  [
    ['canoe', 'lake', 'sport'],
    canoeing({ light: 'golden', seed: 5, size: 0.34, at: [0.02, 0.72] }),
  ],
  [['city', 'night'], city({ seed: 1 })],
  [['plants', 'nature'], leaves({ seed: 1, hue: color('#3f8f4a') })],
  [['party', 'lights'], sparkle({ seed: 2, hues: hues('#ff9d4d', '#d1458b', '#ffd36b') })],
  [['ideas', 'planning', 'office'], notes({ seed: 1, hues: sticky })],
  [['fruit', 'food', 'health'], fruit({ ground: color('#a9dbe0'), seed: 1 })],
  [['camping', 'night', 'stars'], camp({ seed: 1, glow: color('#ff9a3c') })],
  [['books', 'learning', 'school'], books({ seed: 1, hues: calm })],
  [['desert', 'travel', 'sunset'], dunes({ light: 'golden', seed: 1 })],
  [['field', 'flowers', 'sunset'], field({ light: 'golden', seed: 1, bloom: color('#8a63c9') })],
  [['balloons', 'party'], balloons({ seed: 3, hues: bright })],
  [['computer', 'office'], keyboard({ keys: color('#f1f2f4'), accent: color('#ff7a4d'), seed: 1 })],
  [['shop', 'selling'], shop({ seed: 0, hues: soft })],
  [['bicycle', 'sport', 'sunset'], cycling({ light: 'golden', seed: 1 })],
  [['parcel', 'delivery'], lay(pine, [0, 0.5, -14, 1.35], parcel(color('#d9b989')))],
  [['sea', 'sunset', 'water'], sea({ light: 'golden', seed: 1 })],
  [['boots', 'walking'], lay(walnut, [0, 0.52, 4, 1.5], boots(color('#a8683a')))],
  [['sky', 'clouds', 'travel'], clouds({ light: 'dawn', seed: 1 })],
  [['aurora', 'night', 'winter'], aurora({ seed: 2, hue: color('#3ddc97') })],
  [
    ['canoe', 'lake', 'team'],
    canoeing({
      light: 'day',
      seed: 6,
      size: 0.42,
      at: [-0.03, 0.76],
      paddlers: 2,
      hull: color('#c2352b'),
    }),
  ],
  [['health', 'medicine'], pills({ seed: 1, ground: color('#bfe3e6') })],
  [['mountain', 'lake', 'winter'], mountains({ light: 'day', seed: 2, lake: 0.6 })],
  [['team', 'success'], team({ light: 'dusk', seed: 2, count: 3 })],

  [
    ['coffee', 'writing', 'office'],
    lay(desk(stone, '#3a3a3a', '#b3392f', 12), [-0.16, 0.15, 40, 0.95], cup(color('#dfe7ea'))),
  ],
  [['beach', 'sea'], beach({ seed: 2, slant: -40 })],
  [['forest', 'nature'], forest({ light: 'dawn', seed: 2 })],
  [['flowers', 'field', 'nature'], field({ light: 'day', seed: 2, bloom: color('#f0b92c') })],
  [['books', 'learning'], books({ seed: 4, hues: bright })],
  [['canoe', 'lake', 'fog'], canoeing({ light: 'mist', seed: 7, size: 0.24, at: [0.08, 0.64] })],
  [['shop', 'clothes', 'selling'], shop({ seed: 1, hues: calm })],
  [['mountain', 'nature'], mountains({ light: 'day', seed: 5 })],
  [['party', 'lights', 'city'], sparkle({ seed: 5, hues: hues('#4d9dff', '#7a5cff', '#9be7ff') })],
  [['fruit', 'food'], fruit({ ground: color('#f7c9bd'), seed: 4 })],
  [['sky', 'clouds'], clouds({ light: 'day', seed: 2 })],
  [['ideas', 'team', 'planning'], notes({ seed: 5, hues: soft })],
  [['bicycle', 'sport'], cycling({ light: 'dusk', seed: 2 })],
  [['parcel', 'delivery', 'selling'], lay(stone, [0.02, 0.46, 22, 1.3], parcel(color('#e46a5e')))],
  [['mountain', 'lake', 'fog'], mountains({ light: 'mist', seed: 6, lake: 0.66 })],
  [
    ['canoe', 'lake', 'sunset'],
    canoeing({ light: 'dusk', seed: 8, size: 0.5, at: [0, 0.78], paddlers: 2 }),
  ],
  [['plants', 'nature'], leaves({ seed: 6, hue: color('#2f7f74') })],
  [['desert', 'travel'], dunes({ light: 'day', seed: 2 })],
  [['camping', 'stars', 'travel'], camp({ seed: 6, glow: color('#ffb347') })],
  [
    ['computer', 'creativity'],
    keyboard({ keys: color('#39414f'), accent: color('#4fb6ff'), seed: 3 }),
  ],
  [['team', 'success', 'sky'], team({ light: 'dawn', seed: 3, count: 5 })],
  [['colours', 'creativity'], pencils({ seed: 6, hues: soft })],
  [['sea', 'water'], sea({ light: 'day', seed: 2 })],
  [['balloons', 'party'], balloons({ seed: 8, hues: soft })],
  [
    ['canoe', 'lake', 'sport'],
    canoeing({ light: 'dawn', seed: 11, size: 0.38, at: [0.03, 0.7], hull: color('#2f8f83') }),
  ],
  [['boots', 'walking', 'clothes'], lay(oak, [0, 0.5, -12, 1.5], boots(color('#5c6b4a')))],
  [['city', 'night'], city({ seed: 7 })],
  [
    ['coffee', 'breakfast'],
    lay(lay(pine, [-0.1, 0.3, 20, 1.1], cup(white)), [0.1, 0.7, 200, 1.1], cup(color('#f0d7c4'))),
  ],
  [['medicine', 'health'], pills({ seed: 4, ground: color('#f6d5cc') })],
  [['mountain', 'sunset'], mountains({ light: 'dusk', seed: 4, lake: 0.62 })],

  [['forest', 'sunset'], forest({ light: 'golden', seed: 3 })],
  [
    ['canoe', 'lake', 'night'],
    canoeing({ light: 'blue', seed: 13, size: 0.34, at: [-0.04, 0.68] }),
  ],
  [['writing', 'planning'], desk(walnut, '#222222', '#d8a93a', 6)],
  [['aurora', 'stars', 'travel'], aurora({ seed: 5, hue: color('#4fd0e0') })],
  [['shop', 'selling', 'health'], shop({ seed: 2, hues: bright })],
  [['team', 'stars', 'night'], team({ light: 'blue', seed: 4, count: 2 })],
  [['beach', 'water', 'travel'], beach({ seed: 5, slant: 92 })],
  [['plants', 'colours'], leaves({ seed: 9, hue: color('#b5562f') })],
  [
    ['canoe', 'lake', 'mountain'],
    canoeing({ light: 'day', seed: 17, size: 0.3, at: [0.05, 0.66], hull: color('#e2a52d') }),
  ],
  [['mountain', 'lake', 'sunset'], mountains({ light: 'dawn', seed: 1, lake: 0.62 })],
  [['fruit', 'food', 'colours'], fruit({ ground: color('#f8e3a0'), seed: 7 })],
  [['desert', 'sunset'], dunes({ light: 'dusk', seed: 3 })],
  [
    ['coffee', 'office'],
    lay(paper(color('#e9b7a0')), [0.03, 0.52, -30, 1.5], cup(color('#3f4a57'))),
  ],
  [['flowers', 'field'], field({ light: 'dawn', seed: 4, bloom: color('#d8486a') })],
  [
    ['canoe', 'lake', 'winter'],
    canoeing({ light: 'dawn', seed: 21, size: 0.28, at: [-0.06, 0.63], paddlers: 2 }),
  ],
];

/** In the order in which a search without a better match shows them. */
export const stockPhotos: readonly StockPhoto[] = photos.map(([topics, scene], index) => ({
  id: 4200 + 17 * index,
  topics,
  scene,
}));
