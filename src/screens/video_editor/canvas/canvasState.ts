import { sharedValue } from '@/platform/lifecycle/sharedValue';
import type { Guide } from './drag/snapMove';

/** The lines that hold what is moved just now. */
export const shownGuides = sharedValue<readonly Guide[]>([]);

/** The text that is written in. */
export const editedTextId = sharedValue<string | null>(null);

/** What a press would select, under the resting mouse. */
export const hoveredItemId = sharedValue<string | null>(null);

/** What a camera sees while its item is recorded. */
export const liveTake = sharedValue<{ itemId: string; stream: MediaStream } | null>(null);
