import type { VeskRecord } from '@/data/content/records/veskRecords';
import { asTyped, type KeptSavesRoot, thingOf } from '@/data/content/saving/keptSaves';
import type { ItemLoadingState, VeskState } from './veskSlice';

interface Root {
  vesk: VeskState;
}

const NOT_LOADING: ItemLoadingState = { isLoading: false, error: null };

/** The whole state, for workflows; screens take single fields. */
export const veskSelector = (state: Root) => state.vesk;
export const isVeskLoadingSelector = (state: Root) => state.vesk.isLoading;
export const vesksMapSelector = (state: Root) => state.vesk.vesksMap;
export const vesksLoadingStateMapSelector = (veskId: number) => (state: Root) =>
  state.vesk.vesksLoadingStateMap[veskId] ?? NOT_LOADING;
/** As the server has it. */
export const storedVeskSelector =
  (veskId: number) =>
  ({ vesk: { vesksMap, selectedVesk } }: Root): VeskRecord | undefined =>
    vesksMap[veskId] ?? (selectedVesk?.id === veskId ? (selectedVesk as VeskRecord) : undefined);
/** As its maker has left it. */
export const veskItemSelector =
  (veskId: number | null | undefined) =>
  ({ vesk, keptSaves }: Root & KeptSavesRoot) => {
    const stored = veskId ? vesk.vesksMap[veskId] : null;
    return stored && asTyped(stored, keptSaves, thingOf('vesk', veskId));
  };
export const hasVesksSelector = (state: Root) => state.vesk.hasVesks;

export const selectedVeskSelector = (state: Root) => state.vesk.selectedVesk;
export const selectedVeskIdSelector = (state: Root) => state.vesk.selectedVesk?.id ?? null;
export const isSelectedVeskSelector = (veskId: number) => (state: Root) =>
  state.vesk.selectedVesk?.id === veskId;
export const selectedVeskNumberSelector = (state: Root) => state.vesk.selectedVeskNumber;
export const selectedVeskVideoSelector = (state: Root) => state.vesk.selectedVeskIntroVideo.video;
export const selectedVeskVideoIsLoadingSelector = (state: Root) =>
  state.vesk.selectedVeskIntroVideo.isLoading;

// No screen asks for it yet.
export const selectedVeskVideoErrorSelector = (state: Root) =>
  state.vesk.selectedVeskIntroVideo.error;
