import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** What screen readers are told of the film beside its selected clip. */
export const spoken = sharedValue('');
