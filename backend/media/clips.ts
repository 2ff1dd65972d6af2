import { localAddress } from '../server/localAddress';

export interface Clip {
  width: number;
  height: number;
  seconds: number;
  hasSound: boolean;
}

/** Short films of the demo records, in every shape that players have to cope with. */
export const clips = {
  tour: { width: 540, height: 960, seconds: 12, hasSound: true },
  tourWide: { width: 960, height: 540, seconds: 20, hasSound: true },
  explore: { width: 540, height: 960, seconds: 8, hasSound: true },
  statistics: { width: 720, height: 720, seconds: 6, hasSound: true },
  silent: { width: 540, height: 960, seconds: 3, hasSound: false },
} satisfies Record<string, Clip>;

export const clipAddress = (name: keyof typeof clips) => localAddress(`/clips/${name}.mp4`);
