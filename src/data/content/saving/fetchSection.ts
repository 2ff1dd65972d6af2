import { call, select, type SagaGenerator } from 'typed-redux-saga';
import { sectionOf } from '@/data/content/records/sectionOf';
import type { ESectionType, VeskSection } from '@/data/content/records/veskRecords';
import { fetchVesk } from '@/data/content/vesks/veskApi';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';

interface Versions {
  /** As this device knows it. */
  loaded: VeskSection;
  /** As the server has it now. */
  stored: VeskSection;
}

/** Both versions of a saved section that is about to be saved again. */
export function* fetchSection(
  veskId: number,
  type: ESectionType,
): SagaGenerator<Versions | undefined> {
  const vesk = yield* select(selectedVeskSelector);
  const loaded = vesk?.id === veskId ? sectionOf(vesk, type) : undefined;
  if (!loaded) return undefined;
  const { data } = yield* call(fetchVesk, veskId);
  const stored = sectionOf(data, type);
  return stored && { loaded, stored };
}
