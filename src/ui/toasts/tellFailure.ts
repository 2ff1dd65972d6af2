import { failureOf } from '@/core/errors/failureOf';
import { EToastTypes } from './EToastTypes';
import { showToast } from './showToast';

/**
 * Tells the user what failed. For screens that have no place of their own to say it: whatever fails
 * is told once. A session that ended asks to sign in again and needs no word here.
 */
export function tellFailure(error?: unknown) {
  const failure = failureOf(error);
  if (failure !== 'signedOut') showToast(EToastTypes.networkError, { failure });
}
