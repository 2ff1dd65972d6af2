import { call, select, type SagaGenerator } from 'typed-redux-saga';
import { introRunSelector, isIntroRun } from '@/data/content/saving/introRun';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import { fetchVesk } from '@/data/content/vesks/veskApi';
import {
  selectedVeskNumberSelector,
  selectedVeskSelector,
} from '@/data/content/vesks/veskSelectors';

/** What a run that makes an intro notes at its start. */
export interface IntroNote {
  introRun: string;
  veskNumber: number;
  /** The intro that the vesk had until then. */
  introBefore: string;
}

export function* noteIntro(): SagaGenerator<IntroNote> {
  return {
    introRun: yield* select(introRunSelector),
    veskNumber: yield* select(selectedVeskNumberSelector),
    introBefore: nameOfIntro(yield* select(selectedVeskSelector)),
  };
}

/**
 * Whether the vesk still waits for the intro that was made for it. When the creator has left the
 * vesk meanwhile it does, unless it has got another one since.
 */
export function* isIntroWanted(veskId: number, note: IntroNote): SagaGenerator<boolean> {
  if (yield* select(isIntroRun(note.introRun))) return true;
  if (!(yield* call(isVeskLeft, note))) return false;
  const { data } = yield* call(fetchVesk, veskId);
  return nameOfIntro(data) === note.introBefore;
}

export function* isVeskLeft({ veskNumber }: IntroNote): SagaGenerator<boolean> {
  return (yield* select(selectedVeskNumberSelector)) !== veskNumber;
}

/** Tells one intro of a vesk from the next; '' while there is none. */
export function nameOfIntro(vesk: Partial<VeskRecord> | null) {
  const intro = sectionOf(vesk, ESectionType.INTRO);
  return String(intro?.task_id ?? intro?.media?.id ?? '');
}
