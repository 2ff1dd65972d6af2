import type { SharedValue } from '@/platform/lifecycle/sharedValue';

/** Where a video is, in seconds. Outside React's state: four times a second only what shows it is drawn anew. */
export type PlayerPosition = SharedValue<number>;
