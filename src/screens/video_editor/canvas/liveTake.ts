import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** What a camera sees while its item is recorded. */
export const liveTake = sharedValue<{ itemId: string; stream: MediaStream } | null>(null);
