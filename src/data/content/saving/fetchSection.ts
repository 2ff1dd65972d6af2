import { call, type SagaGenerator } from 'typed-redux-saga';
import { sectionOf } from '@/data/content/records/sectionOf';
import type { ESectionType, VeskSection } from '@/data/content/records/veskRecords';
import { fetchVesk } from '@/data/content/vesks/veskApi';

/** A saved section as the server has it now: another device may have changed it. */
export function* fetchSection(
  veskId: number,
  type: ESectionType,
): SagaGenerator<VeskSection | undefined> {
  const { data } = yield* call(fetchVesk, veskId);
  return sectionOf(data, type);
}
