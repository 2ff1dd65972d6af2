import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface ModalStackEntry {
  modalId: number;
  /** The owner wants the modal visible. */
  isVisibleProp: boolean;
  /** The modal has finished its entrance and is the one on screen. */
  isVisibleInStack: boolean;
  isNotice?: boolean;
}

export interface ModalControllerState {
  /** In order of registration; a modal whose owner asks for it again moves to the end. */
  modalStack: ModalStackEntry[];
}

interface WithModalController {
  modalController: ModalControllerState;
}

const initialState: ModalControllerState = { modalStack: [] };

const modalControllerSlice = createSlice({
  name: 'modalController',
  initialState,
  reducers: {
    addToStack(state, { payload }: PayloadAction<Omit<ModalStackEntry, 'isVisibleInStack'>>) {
      state.modalStack.push({ ...payload, isVisibleInStack: false });
    },
    removeFromStack(state, { payload: modalId }: PayloadAction<number>) {
      state.modalStack = state.modalStack.filter(entry => entry.modalId !== modalId);
    },
    setIsVisibleProp(
      state,
      { payload }: PayloadAction<{ modalId: number; isVisibleProp: boolean }>,
    ) {
      const index = state.modalStack.findIndex(entry => entry.modalId === payload.modalId);
      if (index < 0) return;
      const entry = state.modalStack[index];
      if (payload.isVisibleProp && !entry.isVisibleProp) {
        state.modalStack.splice(index, 1);
        state.modalStack.push(entry);
      }
      entry.isVisibleProp = payload.isVisibleProp;
    },
    setIsVisibleInStack(
      state,
      { payload }: PayloadAction<{ modalId: number; isVisible: boolean }>,
    ) {
      for (const entry of state.modalStack) {
        if (entry.modalId === payload.modalId) entry.isVisibleInStack = payload.isVisible;
        else if (payload.isVisible) entry.isVisibleInStack = false;
      }
    },
  },
});

export const { addToStack, removeFromStack, setIsVisibleProp, setIsVisibleInStack } =
  modalControllerSlice.actions;
export const modalControllerReducer = modalControllerSlice.reducer;

const modalStackSelector = (state: WithModalController) => state.modalController.modalStack;

/**
 * The modal asked for most recently; notices wait for all others. Every mounted modal asks this, so one
 * search serves them all.
 */
const currentModalSelector = createSelector(
  [modalStackSelector],
  stack =>
    stack.findLast(entry => entry.isVisibleProp && !entry.isNotice) ??
    stack.findLast(entry => entry.isVisibleProp) ??
    null,
);

/** The modal on screen. */
const visibleModalSelector = createSelector(
  [modalStackSelector],
  stack => stack.find(entry => entry.isVisibleInStack) ?? null,
);

/** This modal is on screen, or its exit has not ended. */
export const isModalShownSelector = (state: WithModalController, modalId: number) =>
  visibleModalSelector(state)?.modalId === modalId;

/** This modal is the one asked for, and no other is in its way. */
export const mayModalShowSelector = (state: WithModalController, modalId: number) =>
  currentModalSelector(state)?.modalId === modalId &&
  (visibleModalSelector(state)?.modalId ?? modalId) === modalId;
