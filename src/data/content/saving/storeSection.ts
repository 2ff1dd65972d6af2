import { put, select, type SagaGenerator } from 'typed-redux-saga';
import type { ESectionType, VeskSection } from '@/data/content/records/veskRecords';
import { updateVeskSection, veskSectionDeleted } from '@/data/content/vesks/veskActions';
import { isSelectedVeskSelector } from '@/data/content/vesks/veskSelectors';

/** The server has saved a section. Answers whether its vesk is open: only then may the edit state change. */
export function* storeSection(veskId: number, section: VeskSection): SagaGenerator<boolean> {
  yield* put(updateVeskSection({ veskId, section }));
  return yield* select(isSelectedVeskSelector(veskId));
}

/** The same for a section that the server has deleted. */
export function* dropSection(veskId: number, type: ESectionType): SagaGenerator<boolean> {
  yield* put(veskSectionDeleted({ veskId, type }));
  return yield* select(isSelectedVeskSelector(veskId));
}
