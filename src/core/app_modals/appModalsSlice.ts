import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Dialogs that workflows open, and screens that may be gone before the answer comes. */
export const EAppModalStackItemType = {
  INTRO_VIDEO: 'INTRO_VIDEO',
  UPLOAD_ERROR: 'UPLOAD_ERROR',
  ONBOARDING_QUESTIONNAIRE: 'ONBOARDING_QUESTIONNAIRE',
  ACCEPT_COVER_CHANGE: 'ACCEPT_COVER_CHANGE',
  UPLOAD_BANUBA_FILES: 'UPLOAD_BANUBA_FILES',
} as const;
export type EAppModalStackItemType =
  (typeof EAppModalStackItemType)[keyof typeof EAppModalStackItemType];

interface AppModalData {
  /** The user has closed the dialog. */
  onClose?: () => void;
  /** The closed dialog has left the screen. */
  onModalHide?: () => void;
}

export interface AcceptCoverChangeData extends AppModalData {
  /** The new intro's picture becomes the cover. */
  onAccept: () => void;
  /** The cover stays. */
  onReject?: () => void;
  onCancel?: () => void;
}

export interface UploadErrorData extends AppModalData {
  /** Uploads the video once more. */
  onRetry?: () => void;
}

export type AppModal =
  | { type: typeof EAppModalStackItemType.ACCEPT_COVER_CHANGE; data: AcceptCoverChangeData }
  | { type: typeof EAppModalStackItemType.UPLOAD_ERROR; data?: UploadErrorData }
  | {
      type: Exclude<EAppModalStackItemType, 'ACCEPT_COVER_CHANGE' | 'UPLOAD_ERROR'>;
      data?: AppModalData;
    };

export type AppModalEntry = AppModal & { modalId: number };

interface AppModalsState {
  /** In the order queued. */
  modalStack: AppModalEntry[];
}

let lastModalId = 0;

const initialState: AppModalsState = { modalStack: [] };

const appModalsSlice = createSlice({
  name: 'appModals',
  initialState,
  reducers: {
    displayAppModal: {
      prepare: (modal: AppModal) => ({ payload: { ...modal, modalId: ++lastModalId } }),
      reducer: (state, { payload }: PayloadAction<AppModalEntry>) => {
        state.modalStack.push(payload);
      },
    },
    removeFromStack: (state, { payload }: PayloadAction<number>) => {
      state.modalStack = state.modalStack.filter(({ modalId }) => modalId !== payload);
    },
  },
});

export const { displayAppModal, removeFromStack } = appModalsSlice.actions;
export const appModalsReducer = appModalsSlice.reducer;

export const modalStackSelector = (state: { appModals: AppModalsState }) =>
  state.appModals.modalStack;
