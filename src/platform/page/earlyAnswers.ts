/** A call of the API: its path with the query, and what it sends. */
export interface EarlyCall {
  path: string;
  body?: string;
}

export interface EarlyAnswer {
  response: Response;
  text: string;
}

interface Early {
  /** When its calls began; a page's do with the app. */
  since?: number;
  config?: Promise<Response>;
  translations?: Promise<Response>;
  /** Made with this token. */
  calls?: (EarlyCall & { answer: Promise<EarlyAnswer> })[];
  token?: string | null;
  sessionId?: string;
  /** Makes one more. */
  ask?: (call: EarlyCall) => void;
}

/** Later an early answer is old, ms. */
const FRESH = 15_000;
const startedAt = Date.now();

const page = globalThis as { __VESKS_EARLY__?: Early };

/** Where the first calls of a start stand for the next one. The page reads it, too. */
export const FIRST_CALLS = 'firstCalls';

/** What a web page has done when the app's script begins: for phones, and after a sign-in. */
export function beginEarly(
  token: string,
  first: EarlyCall[],
  send: (call: EarlyCall) => Promise<EarlyAnswer>,
) {
  const calls: Early['calls'] = [];
  const ask = (call: EarlyCall) => {
    const answer = send(call);
    // The app asks again by itself.
    answer.catch(() => undefined);
    calls.push({ ...call, answer });
  };
  page.__VESKS_EARLY__ = { since: Date.now(), token, calls, ask };
  first.forEach(ask);
}

/** The page's own calls name the launch, too. */
export const getEarlySessionId = () => page.__VESKS_EARLY__?.sessionId;

/** What the web page has asked for before the script was there; each answer is taken once. */
export function takeEarlyFile(name: 'config' | 'translations') {
  const answer = page.__VESKS_EARLY__?.[name];
  delete page.__VESKS_EARLY__?.[name];
  return answer;
}

/** Nothing when there was no such call of late, or one for somebody else. */
export function takeEarlyAnswer({ path, body }: EarlyCall, token: string | null) {
  const { calls = [], token: early, since = startedAt } = page.__VESKS_EARLY__ ?? {};
  if (!early || early !== token || Date.now() - since > FRESH) return undefined;
  const index = calls.findIndex(call => call.path === path && call.body === body);
  return index < 0 ? undefined : calls.splice(index, 1)[0].answer;
}

/** Looks at an early answer and leaves it to the call that it is for. */
export const peekEarlyAnswer = (path: string) =>
  page.__VESKS_EARLY__?.calls?.find(call => call.path === path)?.answer;

/** Has the page make a call that the app is about to make, unless it has done so already. */
export function askAhead({ path, body }: EarlyCall) {
  const { ask, calls = [] } = page.__VESKS_EARLY__ ?? {};
  if (!calls.some(call => call.path === path && call.body === body)) ask?.({ path, body });
}
