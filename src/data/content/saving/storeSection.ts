import { put, select, type SagaGenerator } from 'typed-redux-saga';
import type { ESectionType, VeskRecord, VeskSection } from '@/data/content/records/veskRecords';
import {
  updateFeedVesk,
  updateSelectedVesk,
  updateVeskSection,
} from '@/data/content/vesks/veskActions';
import { isSelectedVeskSelector, veskSelector } from '@/data/content/vesks/veskSelectors';
import { withSection } from '@/data/content/vesks/veskSlice';

/**
 * Puts a section that the server has saved into the stored vesk and, while it is still open, into
 * the selected one. Answers whether it is: only then may the edit state change.
 */
export function* storeSection(veskId: number, section: VeskSection): SagaGenerator<boolean> {
  yield* put(updateVeskSection({ veskId, section }));
  if (!(yield* select(isSelectedVeskSelector(veskId)))) return false;
  const { selectedVesk } = yield* select(veskSelector);
  const vesk_sections = withSection(selectedVesk?.vesk_sections, section);
  yield* put(updateSelectedVesk({ vesk_sections, no_sections: false }));
  return true;
}

/** The same for a section that the server has deleted. */
export function* dropSection(
  veskId: number,
  type: ESectionType,
  changes: Partial<VeskRecord> = {},
): SagaGenerator<boolean> {
  const without = (vesk?: Partial<VeskRecord> | null) => {
    const vesk_sections = (vesk?.vesk_sections ?? []).filter(section => section.type !== type);
    return { ...changes, vesk_sections, no_sections: vesk_sections.length === 0 };
  };
  const { selectedVesk, vesksMap } = yield* select(veskSelector);
  yield* put(updateFeedVesk({ veskId, vesk: without(vesksMap[veskId]) }));
  if (selectedVesk?.id !== veskId) return false;
  yield* put(updateSelectedVesk(without(selectedVesk)));
  return true;
}
