/**
 * Defines the colour sets that drawings are painted with, and the names by which they can be
 * chosen. Drawing code takes a whole set and asks for colours by their role, so one drawing works
 * with any of them. The sets are plain constants, shared by all who use them, and must not be
 * changed at run time.
 */
export interface Palette {
  /** Top and bottom of the sky. */
  sky: [string, string];
  sun: string;
  /** From the farthest layer to the nearest. */
  land: [string, string, string];
  /** What the drawing is painted with, and its shaded side. */
  main: string;
  shade: string;
  accent: string;
  /**
   * Near white in every palette: light and dark are not swapped for the night.
   */
  light: string;
  /**
   * The darkest colour of its palette, so that lines and soles stand out from main and shade.
   */
  dark: string;
}

/**
 * A type annotation would widen the keys to string; satisfies checks every entry and still keeps
 * the names.
 */
export const palettes = {
  dawn: {
    sky: ['#ffd9c2', '#fff3e2'],
    sun: '#ff9f7a',
    land: ['#f3b9a6', '#c98a92', '#7d5a78'],
    main: '#e8604a',
    shade: '#bd4436',
    accent: '#ffd166',
    light: '#fffaf2',
    dark: '#3c2f4a',
  },
  day: {
    sky: ['#7cc4f5', '#e3f5fd'],
    sun: '#fff3c4',
    land: ['#a9d8c2', '#5fb08c', '#2c7a5e'],
    main: '#e8604a',
    shade: '#bd4436',
    accent: '#ffcf3f',
    light: '#ffffff',
    dark: '#173b4d',
  },
  forest: {
    sky: ['#bfe3d3', '#f6f7dd'],
    sun: '#fffbe0',
    land: ['#8fc4a4', '#478b6d', '#1f5a4a'],
    main: '#d9553f',
    shade: '#a93b2a',
    accent: '#f4c04e',
    light: '#fdfbee',
    dark: '#123c34',
  },
  dusk: {
    sky: ['#45327d', '#f7916c'],
    sun: '#ffd28a',
    land: ['#8c4d83', '#5e3470', '#35204f'],
    main: '#ff8a5c',
    shade: '#d9603a',
    accent: '#ffe08a',
    light: '#fff1e2',
    dark: '#23143a',
  },
  lagoon: {
    sky: ['#8fe0dc', '#f2fbf4'],
    sun: '#ffe9a8',
    land: ['#6cc5c4', '#2e9aa6', '#146b80'],
    main: '#ff7b6b',
    shade: '#d65548',
    accent: '#ffcf5c',
    light: '#ffffff',
    dark: '#0d4256',
  },
  sand: {
    sky: ['#ffe6b8', '#fff8e8'],
    sun: '#f9b65a',
    land: ['#efc58d', '#d99a5f', '#9c6239'],
    main: '#2f7f86',
    shade: '#1d5c63',
    accent: '#e2604a',
    light: '#fffdf6',
    dark: '#4a3022',
  },
  night: {
    sky: ['#0e1b45', '#37508f'],
    sun: '#f4f0d2',
    land: ['#2d427c', '#1d2d5c', '#101b3d'],
    main: '#ffb84d',
    shade: '#dc8e26',
    accent: '#7fd1ff',
    light: '#f2f6ff',
    dark: '#0a1230',
  },
  berry: {
    sky: ['#f9c7dc', '#fff0f4'],
    sun: '#ffffff',
    land: ['#e79abb', '#b9608f', '#743a6b'],
    main: '#6a4bd8',
    shade: '#4a30a8',
    accent: '#ffc857',
    light: '#ffffff',
    dark: '#3c1f45',
  },
} satisfies Record<string, Palette>;

/**
 * Follows the keys above, so a new palette needs no second entry here.
 */
export type PaletteName = keyof typeof palettes;
