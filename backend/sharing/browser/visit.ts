import { guest } from './guest';
import { settings } from './settings';

export interface Given {
  choices: number[];
  text: string;
}

/** Null where there is no right and wrong. */
export interface Judged {
  isRight: boolean | null;
  /** Ids of the right answers. */
  right: number[];
}

interface Visit {
  /** The learner has come to the end once. */
  isFinished?: boolean;
  /** The step, and its number for when it is gone. */
  place?: { step: string; index: number };
  /** By vesk. */
  answers: Record<string, Given & { result: Judged }>;
  /** What is typed or chosen and not sent yet. */
  drafts: Record<string, Given>;
  /** Vesks whose film has been watched to its end. */
  films: string[];
}

const { viewer, isPreview } = settings;
const key = `visit ${location.pathname} ${viewer ?? `guest ${guest.number}`}`;
const HANDED_ON = `visit ${location.pathname} handed on`;

/** The link was opened, perhaps by somebody else at the same device; the page wasn't loaded again. */
const [navigation] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
export const isOpened = navigation?.type === 'navigate';

function find() {
  const handedOn = viewer === undefined ? null : sessionStorage.getItem(HANDED_ON);
  sessionStorage.removeItem(HANDED_ON);
  return handedOn ?? (isOpened ? null : sessionStorage.getItem(key)) ?? localStorage.getItem(key);
}

function read(): Visit {
  const fresh: Visit = { answers: {}, drafts: {}, films: [] };
  if (isPreview) return fresh;
  try {
    return { ...fresh, ...JSON.parse(find() ?? '{}') };
  } catch {
    return fresh;
  }
}

/**
 * A reload goes on where the learner was, and opens no answer again; so does the next visit, on another
 * day. Only who had come to the end begins anew then.
 */
export const visit = read();

export function keepVisit() {
  if (isPreview) return;
  try {
    sessionStorage.setItem(key, JSON.stringify(visit));
    // What a guest hasn't sent is for nobody else's eyes.
    const kept = viewer === undefined ? { ...visit, drafts: {} } : visit;
    if (visit.isFinished) localStorage.removeItem(key);
    else localStorage.setItem(key, JSON.stringify(kept));
  } catch {
    // Without storage it lasts as long as the page.
  }
}

/** A guest who has to sign in now goes on with it afterwards. */
export function handVisitOn() {
  if (viewer === undefined) sessionStorage.setItem(HANDED_ON, JSON.stringify(visit));
}

/** From the first step, with all questions open. */
export function beginAnew() {
  try {
    sessionStorage.removeItem(key);
    localStorage.removeItem(key);
  } catch {
    // Nothing was kept.
  }
  location.reload();
}
