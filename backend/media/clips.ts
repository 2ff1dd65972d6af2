import { localAddress } from '../server/localAddress';

export interface Clip {
  width: number;
  height: number;
  seconds: number;
  hasSound: boolean;
  scene: 'lake' | 'dusk' | 'forest' | 'coast' | 'snow';
  /** Only its still is asked for. */
  isPhoto?: true;
}

/** Short films of the demo records, in every shape that players have to cope with. */
export const clips = {
  tour: { width: 540, height: 960, seconds: 12, hasSound: true, scene: 'lake' },
  tourWide: { width: 960, height: 540, seconds: 20, hasSound: true, scene: 'coast' },
  explore: { width: 540, height: 960, seconds: 8, hasSound: true, scene: 'forest' },
  statistics: { width: 720, height: 720, seconds: 6, hasSound: true, scene: 'dusk' },
  silent: { width: 540, height: 960, seconds: 3, hasSound: false, scene: 'snow' },
  valley: { width: 1440, height: 2560, seconds: 1, hasSound: false, scene: 'lake', isPhoto: true },
  valleySmall: {
    width: 1080,
    height: 1920,
    seconds: 1,
    hasSound: false,
    scene: 'lake',
    isPhoto: true,
  },
  harbour: { width: 900, height: 600, seconds: 1, hasSound: false, scene: 'coast', isPhoto: true },
} satisfies Record<string, Clip>;

export type ClipName = keyof typeof clips;

/** WebM, which every Chromium plays; many come without the codecs of MP4. */
export const clipAddress = (name: ClipName) => localAddress(`/clips/${name}.webm`);

/** A picture out of the clip. */
export const clipStillAddress = (name: ClipName) => localAddress(`/clips/${name}.jpg`);
