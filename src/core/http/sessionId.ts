import { nanoid } from 'nanoid/non-secure';
import { getEarlySessionId } from '@/platform/page/earlyAnswers';

/** One id a launch (a page load in browsers); never stored. */
export const sessionId = getEarlySessionId() ?? nanoid(10);
