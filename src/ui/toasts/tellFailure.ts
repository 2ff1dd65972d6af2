import { failureOf } from '@/core/errors/failureOf';
import { EToastTypes } from './EToastTypes';
import { showToast } from './showToast';

/**
 * Tells the user what failed. For screens that have no place of their own to say it: whatever fails
 * is told once.
 */
export function tellFailure(error?: unknown, title?: string) {
  showToast(EToastTypes.networkError, { failure: failureOf(error), title });
}
