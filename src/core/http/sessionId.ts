import { nanoid } from 'nanoid/non-secure';

/** One id a launch (a page load in browsers); never stored. */
export const sessionId = nanoid(10);
