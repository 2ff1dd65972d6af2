import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';

/**
 * Vesk id, time of the last report to the analytics (ms since 1970, 0 for none), and 1 once the
 * vesk was reported as new. Stored on the device in this form.
 */
export type DraftEntry = [veskId: number, lastTrackedTs: number, newDraftTracked: number];

interface DraftsState {
  /** Null until read from the device. */
  drafts: DraftEntry[] | null;
  draftsMap: Record<number, DraftEntry> | null;
}

const initialState: DraftsState = { drafts: null, draftsMap: null };

const draftsSlice = createSlice({
  name: 'drafts',
  initialState,
  reducers: {
    setDrafts: (_, { payload }: PayloadAction<DraftEntry[]>) => ({
      drafts: payload,
      draftsMap: Object.fromEntries(payload.map(entry => [entry[0], entry])),
    }),
  },
});

export const { setDrafts } = draftsSlice.actions;
export const draftsReducer = draftsSlice.reducer;

// These only start workflows.
export const loadValues = createAction('drafts/loadValues');
export const setValue = createAction<DraftEntry[]>('drafts/setValue');
export const addToDrafts = createAction<number>('drafts/addToDrafts');
export const removeFromDrafts = createAction<number>('drafts/removeFromDrafts');
export const trackDraftEvents = createAction<{ veskIds: number[] }>('drafts/trackDraftEvents');

type State = { drafts: DraftsState };
export const draftsSelector = (state: State) => state.drafts;
