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
  /** The step, and its number for when it is gone. */
  place?: { step: string; index: number };
  /** By vesk. */
  answers: Record<string, Given & { result: Judged }>;
  /** What is typed or chosen and not sent yet. */
  drafts: Record<string, Given>;
}

const key = `visit ${location.pathname}`;

function read(): Visit {
  const fresh: Visit = { answers: {}, drafts: {} };
  if (settings.isPreview) return fresh;
  try {
    return { ...fresh, ...JSON.parse(sessionStorage.getItem(key) ?? '{}') };
  } catch {
    return fresh;
  }
}

/** A reload goes on where the learner was, and opens no answer again. The next visit begins anew. */
export const visit = read();

export function keepVisit() {
  if (settings.isPreview) return;
  try {
    sessionStorage.setItem(key, JSON.stringify(visit));
  } catch {
    // Without storage it lasts as long as the page.
  }
}
