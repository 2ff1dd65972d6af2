import { demoUsers } from '../scenarios/demoIds';
import type { CoverName } from './covers/drawCover';
import { choice, days, hours, open, survey, type DemoQuestion } from './DemoVesk';

interface DemoList {
  id: number;
  subject: string;
  description?: string;
  /** Minutes since it was made. */
  age: number;
  cover?: CoverName;
  creator?: number;
}

export interface DemoPlaylist extends DemoList {
  vesks: number[];
  counters?: { watched: number; participants: number; comments: number };
}

export interface DemoQuiz extends DemoList {
  /** What the intro shows. */
  intro?: CoverName;
  questions: DemoQuestion[];
  background?: CoverName;
  /** Who took it, and how many in a hundred answers they know; the others they guess. */
  learners?: { people: number; right: number };
}

export const quillfernPlaylists: DemoPlaylist[] = [
  {
    // Playlists and vesks may have the same id.
    id: 301,
    subject: 'First week at Quillfern',
    description: 'Everything a new colleague needs, in the order of the week.',
    age: days(3),
    cover: 'team-poster-lagoon',
    vesks: [310, 325, 307, 306, 303, 301, 309, 305, 302, 304, 314, 328],
    counters: { watched: 214, participants: 38, comments: 12 },
  },
  {
    id: 402,
    subject: 'Rain, wind and snow',
    age: days(8),
    cover: 'weather-lake-night',
    vesks: [302, 305, 316],
    counters: { watched: 61, participants: 24, comments: 3 },
  },
  {
    id: 403,
    subject: 'For the rental dock',
    age: days(21),
    vesks: [304, 330, 317, 314],
    counters: { watched: 143, participants: 41, comments: 9 },
  },
  {
    id: 404,
    subject: 'One thing before you open',
    age: days(55),
    cover: 'key-shop-dawn',
    creator: demoUsers.jonas,
    vesks: [325],
  },
  { id: 405, subject: 'Ideas for autumn', age: days(80), vesks: [] },
  {
    id: 406,
    subject: 'Not filmed yet',
    age: days(150),
    cover: 'bulb-desk-dusk',
    vesks: [329, 326],
  },
];

export const quillfernQuizzes: DemoQuiz[] = [
  {
    id: 411,
    subject: 'Safety basics',
    age: hours(20),
    cover: 'shield-hills-dawn',
    intro: 'shield-hills-dawn',
    questions: [
      choice('Where is the first-aid box?', '*Under the till', 'In the van', 'In the canoe shed'),
      choice('Who may drive the forklift?', '*Whoever has the card', 'Everyone', 'Whoever is free'),
      choice(
        'A puddle in the aisle. You ...',
        '*stay and call for a mop',
        'walk around it',
        'wait',
      ),
    ],
    learners: { people: 52, right: 88 },
  },
  {
    id: 412,
    subject: 'Know your knots',
    age: days(14),
    cover: 'lifebuoy-lake-lagoon',
    questions: [
      choice('Which knot ties a boat to a ring?', '*Two half hitches', 'A bow', 'A granny knot'),
    ],
    learners: { people: 19, right: 54 },
  },
  {
    id: 413,
    subject: 'The big Quillfern quiz',
    description: 'Ten questions for the summer party.',
    age: days(35),
    cover: 'trophy-hills-dusk',
    intro: 'trophy-hills-dusk',
    background: 'tent-lake-dusk',
    questions: [
      choice('When was the shop founded?', '1971', '*1984', '2002'),
      choice('What did we sell first?', '*Canoes', 'Tents', 'Coffee'),
      choice('How deep is the lake at our dock?', '*Four metres', 'Forty metres', 'One metre'),
      choice('Who has never lost a paddle?', 'Ana', 'Jonas', '*Nobody'),
      choice(
        'What does "GTX" on a label mean?',
        '*A waterproof lining',
        'Made in Texas',
        'On sale',
      ),
      survey('Best place for lunch?', 'The dock', 'The roof', 'The van'),
      choice('How many bikes do we rent out?', '24', '*60', '200'),
      choice('Which bird lives on the Old Mill?', '*A kestrel', 'A penguin', 'A parrot'),
      choice('What is in the blue tin?', '*Spare keys', 'Biscuits', 'Fish hooks'),
      open('What should next year be about?'),
    ],
    learners: { people: 73, right: 71 },
  },
  {
    id: 414,
    subject: 'Winter gear check',
    age: days(65),
    cover: 'boots-peaks-night',
    intro: 'boots-peaks-night',
    questions: [],
  },
  {
    id: 415,
    subject: 'Boats and weather',
    age: days(120),
    creator: demoUsers.maximiliana,
    intro: 'weather-lake-night',
    questions: [
      choice('Thunder. How long do boats stay in?', '*30 minutes after the last', '5 minutes'),
      choice('Which wind is dangerous here?', '*From the east', 'From the west'),
    ],
    learners: { people: 17, right: 64 },
  },
];
