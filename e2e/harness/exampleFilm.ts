import {
  type DemoItem,
  film,
  group,
  picture,
  shape,
  sticker,
  text,
} from '../../backend/video_editor/demo/demoItems';

/** Each stands for six frames, in a group of its own; its items would last longer. */
export const EXAMPLE_S = 0.2;
const second: [number, number] = [0, 1];
const white = shape(second, { width: 1080, height: 1920, fill: '#ffffff' });

const kinds = ['rectangle', 'rounded', 'circle', 'triangle'] as const;
const others = ['line', 'arrow', 'star', 'speech_bubble'] as const;

/** What has to look the same in the editor and in the film. */
export const examples: Record<string, { layers: DemoItem[][]; look?: Partial<DemoItem> }> = {
  'a film from its eighth second on': { layers: [[film('tour', second, { trimStart: 8 })]] },
  'a wide film, whole, and cut to a box': {
    layers: [
      [film('drive', second, { trimStart: 3, y: 500, width: 1000, height: 800, fit: 'contain' })],
      [film('drive', second, { trimStart: 15, x: 400, y: 1300, width: 500, height: 800 })],
    ],
  },
  'a turned film that shines through': {
    layers: [
      [white],
      [
        film('forest', second, {
          trimStart: 2,
          width: 700,
          height: 900,
          rotation: 25,
          opacity: 0.5,
        }),
      ],
    ],
  },
  'pictures, cut, whole and turned': {
    layers: [
      [white],
      [picture('harbour', second, { x: 300, y: 400, width: 500, height: 600 })],
      [picture('harbour', second, { x: 700, y: 1000, width: 600, height: 600, fit: 'contain' })],
      [
        picture('logo', second, {
          x: 760,
          y: 1500,
          width: 300,
          height: 300,
          rotation: -30,
          opacity: 0.7,
        }),
      ],
    ],
  },
  'the order of layers': {
    layers: ['#ef4444', '#22c55e', '#1253fa'].map((fill, index) => [
      shape(second, { x: 400 + index * 140, y: 700 + index * 200, width: 600, height: 600, fill }),
    ]),
  },
  shapes: {
    layers: [
      [white],
      ...[...kinds, ...others].map((kind, index) => [
        shape(second, {
          shape: kind,
          x: 290 + (index % 2) * 500,
          y: 280 + Math.floor(index / 2) * 440,
          width: 400,
          height: kind === 'line' ? 40 : 320,
          rotation: index * 7,
          fill: index % 3 ? '#fb923c' : '#8b5cf6',
          lineWidth: index % 2 ? 14 : 0,
        }),
      ]),
    ],
  },
  fonts: {
    layers: [
      'NotoSans 800 italic',
      'ShadowsIntoLight 400',
      'Figtree 300',
      'Courgette 400',
      'Comfortaa 700',
      'BebasNeue 400',
      'Arimo 500 italic',
      'AlfaSlabOne 400',
    ].map((font, index) => {
      const [fontFamily, weight, italic] = font.split(' ');
      const look = { fontFamily, fontWeight: Number(weight), textItalic: Boolean(italic) };
      return [text('Hamburg 27 fjord', second, { ...look, y: 200 + index * 215, fontSize: 104 })];
    }),
  },
  'long texts with ground, outline, alignment and height of lines': {
    layers: [
      [white],
      [
        text('Fitting a rucksack in five well-known steps, one after the other', second, {
          y: 420,
          width: 800,
          textAlign: 'start',
          lineHeight: 1.5,
          background: '#14b8a6',
        }),
      ],
      [
        text('Right and\n\noutlined, over three lines', second, {
          y: 1150,
          width: 700,
          textAlign: 'end',
          color: '#facc15',
          outlineWidth: 10,
          lineHeight: 0.95,
          rotation: 8,
        }),
      ],
    ],
  },
  'Hebrew, also mixed with other letters': {
    layers: [
      [
        text('שלום, ברוכים הבאים ל-Vesks! 12 צעדים קצרים', second, {
          y: 600,
          width: 800,
          textAlign: 'start',
        }),
      ],
      [text('Five צעדים, then lunch', second, { y: 1200, width: 700, fontFamily: 'Arimo' })],
    ],
  },
  'a GIF': {
    layers: [[white], [sticker('sun', second, { width: 800, height: 800, rotation: 15 })]],
  },
  'groups that are moved, turned, scaled and trimmed': {
    layers: [
      [white],
      [
        group(
          second,
          [
            [film('tour', [0, 4], { trimStart: 1 })],
            // Long over when the group begins.
            [text('Gone', [0, 2], { y: 300 })],
            [
              group([2, 4], [[shape([0, 2], { shape: 'star', fill: '#facc15' })]], {
                x: 700,
                width: 540,
                height: 960,
                rotation: 20,
              }),
            ],
          ],
          { trimStart: 2, x: 600, y: 800, width: 648, height: 1152, rotation: -12, opacity: 0.8 },
        ),
      ],
    ],
  },
  'what is switched off': {
    layers: [[film('snow', second)], [text('Nobody sees this', second, { enabled: false })]],
  },
};

export const exampleFilm = {
  id: 'examples',
  layers: [
    Object.values(examples).map(({ layers, look }, index) =>
      group([index * EXAMPLE_S, (index + 1) * EXAMPLE_S], layers, look),
    ),
  ],
};
