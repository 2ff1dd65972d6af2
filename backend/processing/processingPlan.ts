import type { QuestionSuggestions } from '@/data/content/records/veskRecords';
import { EUploadStatus } from '@/data/content/records/veskRecords';
import { isRecord, oneOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';

/** From so many ms after the start on, the status is this one. */
export type PlannedStep = [ms: number, status: EUploadStatus];

export interface Suggestions {
  name?: string;
  cover_keyword?: string;
  summary?: string[];
  question?: QuestionSuggestions;
}

export interface ProcessingPlan {
  original: PlannedStep[];
  speech_enhancement: PlannedStep[];
  /** The record is listed from its first step on. */
  subtitles: PlannedStep[];
  translation: PlannedStep[];
  /** Null: the spoken language is not known before somebody asks for it. */
  locale: string | null;
  /** Absent: what fits the words that are "heard". */
  suggestions?: Suggestions;
}

const { in_progress, done } = EUploadStatus;

export const usualPlan: ProcessingPlan = {
  original: [
    [0, in_progress],
    [3000, done],
  ],
  speech_enhancement: [
    [0, in_progress],
    [6000, done],
  ],
  subtitles: [[4000, done]],
  translation: [
    [0, in_progress],
    [2000, done],
  ],
  locale: 'en',
};

const stepLists = ['original', 'speech_enhancement', 'subtitles', 'translation'] as const;

/** What is not given stays as usual. */
export function readPlan(sent: Record<string, unknown>): ProcessingPlan {
  const plan: ProcessingPlan = { ...usualPlan };
  const unknown = Object.keys(sent).find(
    key => ![...stepLists, 'locale', 'suggestions'].includes(key),
  );
  if (unknown) throw new Refusal(400, `There is no "${unknown}" to plan.`);
  for (const name of stepLists) {
    if (sent[name] !== undefined) plan[name] = readSteps(sent[name], name);
  }
  if (sent.locale !== undefined) {
    plan.locale = sent.locale === null ? null : textOf(sent.locale, 'locale');
  }
  if (sent.suggestions !== undefined) {
    if (!isRecord(sent.suggestions)) throw new Refusal(400, '"suggestions" has to be a record.');
    plan.suggestions = sent.suggestions;
  }
  return plan;
}

function readSteps(sent: unknown, name: string): PlannedStep[] {
  if (!Array.isArray(sent) || !sent.every(Array.isArray)) {
    throw new Refusal(400, `"${name}" has to be a list like [[0, "in_progress"], [500, "done"]].`);
  }
  return sent.map(([ms, status]) => [wholeNumber(ms, name), oneOf(status, EUploadStatus, name)]);
}
