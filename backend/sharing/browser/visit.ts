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
}

const key = `visit ${location.pathname} ${settings.viewer ?? ''}`;

function read(): Visit {
  const fresh: Visit = { answers: {}, drafts: {} };
  if (settings.isPreview) return fresh;
  try {
    const kept = sessionStorage.getItem(key) ?? localStorage.getItem(key);
    return { ...fresh, ...JSON.parse(kept ?? '{}') };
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
  if (settings.isPreview) return;
  try {
    const kept = JSON.stringify(visit);
    sessionStorage.setItem(key, kept);
    if (visit.isFinished) localStorage.removeItem(key);
    else localStorage.setItem(key, kept);
  } catch {
    // Without storage it lasts as long as the page.
  }
}
