import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { days, hours } from '../../demo/DemoVesk';
import {
  type DemoItem,
  film,
  group,
  picture,
  shape,
  sound,
  sticker,
  subtitles,
  text,
} from './demoItems';

export interface DemoVideo {
  id: string;
  /** Minutes since the last change. */
  age: number;
  /** The lowest first. */
  layers: DemoItem[][];
  resolution?: TimelineVideoConfig['resolution'];
  /** The vesk whose intro it is. */
  vesk?: number;
}

const LANDSCAPE = { width: 1920, height: 1080 };
const SQUARE = { width: 1080, height: 1080 };

const steps = [
  'Water and a warm layer',
  'A map you can read',
  'Food for an hour more',
  'A light, even in June',
  'Tell someone your route',
];
const spoken = [
  'Good morning, and welcome',
  'to five things for a day hike.',
  'First of all: water.',
  'A litre each, and more',
  'when the sun is out.',
  'It gets cold at the top.',
  'Take a layer you like.',
  'Maps need no battery.',
  'Fold yours so that today',
  'lies on the outside.',
  'Hungry people decide badly.',
  'Pack one more sandwich.',
  'A light weighs nothing,',
  'and the path back is long.',
  'Last, and most of all:',
  'tell someone where you go',
  'and when you will be back.',
  'See you on the trail!',
];

/** All kinds of items at once. */
const dayHike: DemoVideo = {
  id: 'day-hike',
  age: 35,
  layers: [
    [
      sound('song', [0, 20], { volume: 0.35, fadeIn: 1 }),
      sound('song', [20, 40], { volume: 0.35, fadeOut: 3, trimStart: 4 }),
    ],
    [
      sound('greeting', [1, 7]),
      sound('greeting', [10, 15], { trimStart: 1 }),
      sound('greeting', [22, 28]),
    ],
    [
      film('tour', [0, 12], { volume: 0.2 }),
      film('forest', [12, 20], { isMuted: true }),
      film('drive', [20, 33], { trimStart: 4, volume: 0.1 }),
      picture('valley', [33, 40]),
    ],
    steps.map((_, index) =>
      shape([4 + index * 5.6, 9.2 + index * 5.6], {
        shape: 'rounded',
        x: 540,
        y: 1290,
        width: 960,
        height: 190,
        fill: '#ffffff',
        opacity: 0.92,
      }),
    ),
    steps.map((_, index) =>
      shape([4 + index * 5.6, 9.2 + index * 5.6], {
        shape: 'circle',
        x: 160,
        y: 1290,
        width: 120,
        height: 120,
        fill: '#1253fa',
      }),
    ),
    steps.map((_, index) =>
      text(String(index + 1), [4 + index * 5.6, 9.2 + index * 5.6], {
        x: 160,
        y: 1290,
        width: 120,
        fontSize: 72,
      }),
    ),
    steps.map((step, index) =>
      text(step, [4 + index * 5.6, 9.2 + index * 5.6], {
        x: 620,
        y: 1290,
        width: 740,
        fontSize: 56,
        color: '#111827',
        textAlign: 'start',
      }),
    ),
    [sticker('sun', [0, 4], { x: 840, y: 420, width: 320, height: 320, rotation: 12 })],
    [
      text('Five things for a day hike', [0.3, 4], {
        y: 820,
        width: 900,
        fontFamily: 'AlfaSlabOne',
        fontWeight: 400,
        fontSize: 120,
        lineHeight: 1.1,
        outlineWidth: 6,
      }),
    ],
    [picture('logo', [0, 40], { x: 950, y: 150, width: 150, height: 150, opacity: 0.9 })],
    [
      group(
        [33, 40],
        [
          [
            shape([0, 7], {
              shape: 'speech_bubble',
              x: 540,
              y: 760,
              width: 860,
              height: 460,
              fill: '#facc15',
            }),
          ],
          [
            text('Which one do you always forget?', [0.5, 7], {
              y: 690,
              width: 760,
              fontSize: 88,
              color: '#111827',
            }),
          ],
          [
            shape([1.5, 7], {
              shape: 'arrow',
              x: 540,
              y: 1180,
              width: 240,
              height: 140,
              rotation: 90,
            }),
          ],
        ],
        { rotation: -3 },
      ),
    ],
    // The first greeting.
    subtitles(spoken, { of: 'day-hike-1-0', start: 1, each: 1.75 }),
  ],
};

/** Made into the intro of a vesk. */
const closingTill: DemoVideo = {
  id: 'closing-till',
  age: days(3),
  vesk: 306,
  layers: [
    [sound('greeting', [0.5, 6.5])],
    [film('tour', [0, 8])],
    [shape([0, 3], { shape: 'rectangle', y: 1500, width: 1080, height: 300, fill: '#103a5c' })],
    [
      text('Closing the till in ten minutes', [0, 3], {
        y: 1500,
        width: 940,
        fontFamily: 'Comfortaa',
        fontSize: 92,
      }),
    ],
  ],
};

/** One clip is gone from its layer, the file of another one from the storage. */
const lostClip: DemoVideo = {
  id: 'lost-clip',
  age: days(6),
  layers: [
    [
      film('forest', [0, 5]),
      film('tour', [5, 8], { isLost: true }),
      film('lost', [8, 12]),
      film('snow', [12, 15]),
    ],
    [
      text('Winter opening hours', [0, 5], {
        fontFamily: 'BebasNeue',
        fontWeight: 400,
        fontSize: 150,
      }),
    ],
  ],
};

const titled = (
  id: string,
  age: number,
  title: string,
  clip: DemoItem,
  more: Partial<DemoVideo> & { look?: Partial<DemoItem> } = {},
): DemoVideo => {
  const { look, ...rest } = more;
  return { id, age, layers: [[clip], [text(title, [0, Math.min(4, clip.end)], look)]], ...rest };
};

/** The latest first. */
export const quillfernVideos: DemoVideo[] = [
  dayHike,
  titled('boat-shed', hours(5), 'Behind the boat shed', film('drive', [0, 14]), {
    resolution: LANDSCAPE,
  }),
  titled(
    'new-shelves',
    days(1),
    'The new shelves',
    picture('harbour', [0, 8], { fit: 'contain' }),
    {
      look: { y: 400, fontFamily: 'Courgette', fontWeight: 400 },
    },
  ),
  closingTill,
  titled('summer-team', days(4), 'Hello, summer team!', film('forest', [0, 8]), {
    look: { fontFamily: 'ShadowsIntoLight', fontWeight: 400, fontSize: 130, color: '#facc15' },
  }),
  lostClip,
  titled('snow-day', days(9), 'Snow day', film('snow', [0, 3]), { resolution: SQUARE }),
  titled('trail-photo', days(15), 'Photo of the month', picture('valley', [0, 6])),
  titled('kayak-check', days(22), 'Kayak check, part 1', film('tour', [0, 12], { trimStart: 0 })),
  titled('kayak-check-2', days(23), 'Kayak check, part 2', film('tour', [0, 7], { trimStart: 5 })),
  { id: 'first-try', age: days(60), layers: [[]] },
  titled('old-mill', days(140), 'The road to the Old Mill', film('drive', [0, 20]), {
    resolution: LANDSCAPE,
    look: { fontWeight: 900, outlineWidth: 5 },
  }),
];

export const clinicVideos: DemoVideo[] = [
  titled('hands', days(2), 'שוטפים ידיים 40 שניות', film('forest', [0, 8]), {
    look: { background: '#1253fa', fontFamily: 'Arimo' },
  }),
];
