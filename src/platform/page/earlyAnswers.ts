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
  config?: Promise<Response>;
  translations?: Promise<Response>;
  /** Made with this token. */
  calls?: (EarlyCall & { answer: Promise<EarlyAnswer> })[];
  token?: string | null;
  sessionId?: string;
  /** Makes one more. */
  ask?: (call: EarlyCall) => void;
}

const page = globalThis as { __VESKS_EARLY__?: Early };

/** Where the first calls of a start stand for the next one. The page reads it, too. */
export const FIRST_CALLS = 'firstCalls';

/** What a web page has done when the app's script begins: phones have none, so their script does it. */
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
  page.__VESKS_EARLY__ = { token, calls, ask };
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

/** Nothing when the page hasn't made this call, or has made it for somebody else. */
export function takeEarlyAnswer({ path, body }: EarlyCall, token: string | null) {
  const { calls = [], token: early } = page.__VESKS_EARLY__ ?? {};
  const index = calls.findIndex(call => call.path === path && call.body === body);
  return early && early === token ? calls.splice(index, index < 0 ? 0 : 1)[0]?.answer : undefined;
}

/** Looks at an early answer and leaves it to the call that it is for. */
export const peekEarlyAnswer = (path: string) =>
  page.__VESKS_EARLY__?.calls?.find(call => call.path === path)?.answer;

/** Has the page make a call that the app is about to make, unless it has done so already. */
export function askAhead({ path, body }: EarlyCall) {
  const { ask, calls = [] } = page.__VESKS_EARLY__ ?? {};
  if (!calls.some(call => call.path === path && call.body === body)) ask?.({ path, body });
}
