import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { EShareMode } from '@/data/content/records/shareMode';
import {
  ESharePanelViewMode,
  isPlaylist,
  type ESharePanelCallbackType,
  type EShareItemType,
  type ShareItem,
  type ShareModeChange,
  type SharePanelPayload,
} from './sharePanelRecords';

interface SharePanelState {
  isVisible: boolean;
  /** Was shown, and is still on its way out. */
  isHiding: boolean;
  data: ShareItem | null;
  itemType: EShareItemType | null;
  callbackType: ESharePanelCallbackType | null;
  viewMode: ESharePanelViewMode;
  from?: string;
  /** Chosen by the user, and not yet answered by the server. */
  requestedMode?: EShareMode;
}

const initialState: SharePanelState = {
  isVisible: false,
  isHiding: false,
  data: null,
  itemType: null,
  callbackType: null,
  viewMode: ESharePanelViewMode.FULL,
};

const requestMode = (state: SharePanelState, { payload }: PayloadAction<ShareModeChange>) => {
  if (state.data?.id === payload.itemId) state.requestedMode = payload.body.sharing_mode;
};

interface FailedChange {
  itemId: number;
  itemType: EShareItemType;
}

const isSameItem = (one: ShareItem, other: ShareItem) =>
  one.id === other.id && isPlaylist(one) === isPlaylist(other);

const sharePanelSlice = createSlice({
  name: 'SHARE_PANEL',
  initialState,
  reducers: {
    /** Fields that are left out keep what they hold. */
    showSharePanel: (state, { payload }: PayloadAction<SharePanelPayload>) => ({
      ...state,
      ...payload,
      requestedMode: undefined,
      isVisible: true,
    }),
    hideSharePanel(state) {
      if (state.isVisible) state.isHiding = true;
      state.isVisible = false;
    },
    sharePanelSetIsHiding(state, { payload }: PayloadAction<boolean>) {
      state.isHiding = payload;
    },
    clearSharePanelState: () => initialState,
    changeVeskShareMode: requestMode,
    changePlaylistShareMode: requestMode,
    shareModeChangeSuccess(state, { payload }: PayloadAction<ShareItem>) {
      if (!state.data) return initialState;
      // The panel may show another item by now.
      if (!isSameItem(state.data as ShareItem, payload)) return state;
      return { ...state, data: payload, requestedMode: undefined };
    },
    shareModeChangeFail(state, { payload }: PayloadAction<FailedChange>) {
      const isShown = state.data?.id === payload.itemId && state.itemType === payload.itemType;
      if (isShown) state.requestedMode = undefined;
    },
  },
});

export const {
  showSharePanel,
  hideSharePanel,
  sharePanelSetIsHiding,
  clearSharePanelState,
  changeVeskShareMode,
  changePlaylistShareMode,
  shareModeChangeSuccess,
  shareModeChangeFail,
} = sharePanelSlice.actions;
export const sharePanelReducer = sharePanelSlice.reducer;

type State = { sharePanel: SharePanelState };

export const shareDataSelector = (state: State) => state.sharePanel.data;
export const shareItemTypeSelector = (state: State) => state.sharePanel.itemType;
export const shareViewModeSelector = (state: State) => state.sharePanel.viewMode;
export const sharePanelVisibleSelector = (state: State) => state.sharePanel.isVisible;
export const sharePanelIsHidingSelector = (state: State) => state.sharePanel.isHiding;
export const sharePanelCallbackTypeSelector = (state: State) => state.sharePanel.callbackType;
export const sharePanelFromSelector = (state: State) => state.sharePanel.from;
/** The mode that the panel shows: the one just chosen, else the item's. */
export const sharePanelModeSelector = ({ sharePanel }: State) =>
  sharePanel.requestedMode ?? sharePanel.data?.sharing_mode;
