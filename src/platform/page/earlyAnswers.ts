interface Early {
  config?: Promise<Response>;
  translations?: Promise<Response>;
  /** The record of the user whose token this is. */
  user?: Promise<Response> | null;
  token?: string | null;
}

const page = globalThis as { __VESKS_EARLY__?: Early };

/** What the web page has asked for before the script was there; each answer is taken once. */
export function takeEarlyAnswer(name: 'config' | 'translations' | 'user') {
  const answer = page.__VESKS_EARLY__?.[name];
  delete page.__VESKS_EARLY__?.[name];
  return answer;
}

/** Whose the early user record is. */
export const earlyToken = () => page.__VESKS_EARLY__?.token;
