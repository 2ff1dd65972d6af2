import type { AskGoogle } from './identityRecords';

/** Browsers show Google's page. */
export const askGoogle: AskGoogle | null = null;
