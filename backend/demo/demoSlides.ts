import { quillfernVesks } from './quillfernVesks';

/** A page for each text, the title first. */
type Slides = readonly string[];

/** Shown to people who don't know where the code of a presentation is. */
export const GUIDE = 2;

/** Presentations by their numbers: two to try the import with, and those of the demo vesks. */
export const demoSlides = new Map<number, Slides>([
  [
    1,
    ['Welcome to Quillfern', 'Find your locker.', 'Meet your partner.', 'Take a walk by the lake.'],
  ],
  [
    GUIDE,
    [
      'From a presentation to a vesk',
      'Open the presentation and choose File, then Share.',
      'Choose "Publish to web", then "Embed".',
      'Copy the code and paste it into Vesks.',
    ],
  ],
  ...quillfernVesks.flatMap(({ id, intro }): [number, Slides][] =>
    intro && 'slides' in intro ? [[id, intro.slides]] : [],
  ),
]);
