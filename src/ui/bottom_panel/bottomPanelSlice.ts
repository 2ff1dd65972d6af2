import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { BottomPanelMenuProps, EBottomPanelComponentName } from './bottomPanelMenus';

/** Read by the panel itself; the menu gets them as well. */
interface BottomPanelOptions {
  withoutHandle?: boolean;
  /** Takes the place of closing. */
  onSwipeDown?: () => void;
  onSwipeUp?: () => void;
  /** The panel is gone, and its menu with it. */
  onModalHide?: () => void;
}

export type ShowBottomPanel = {
  [Name in EBottomPanelComponentName]: object extends BottomPanelMenuProps[Name]
    ? { componentName: Name; componentProps?: BottomPanelMenuProps[Name] & BottomPanelOptions }
    : { componentName: Name; componentProps: BottomPanelMenuProps[Name] & BottomPanelOptions };
}[EBottomPanelComponentName];

export interface BottomPanelState {
  isVisible: boolean;
  componentName: EBottomPanelComponentName | null;
  /** A new object for every opening. */
  componentProps: BottomPanelOptions;
}

const initialState: BottomPanelState = {
  isVisible: false,
  componentName: null,
  componentProps: {},
};

const bottomPanelSlice = createSlice({
  name: 'BOTTOM_PANEL',
  initialState,
  reducers: {
    showBottomPanel: (_state, { payload }: PayloadAction<ShowBottomPanel>) => ({
      isVisible: true,
      componentName: payload.componentName,
      componentProps: { ...payload.componentProps },
    }),
    hideBottomPanel(state) {
      state.isVisible = false;
    },
    clearBottomPanel: () => initialState,
  },
});

export const { showBottomPanel, hideBottomPanel, clearBottomPanel } = bottomPanelSlice.actions;
export const bottomPanelReducer = bottomPanelSlice.reducer;

interface WithBottomPanel {
  bottomPanel: BottomPanelState;
}

export const bottomPanelVisibleSelector = ({ bottomPanel }: WithBottomPanel) =>
  bottomPanel.isVisible;

export const bottomPanelDataSelector = ({
  bottomPanel,
}: WithBottomPanel): Pick<BottomPanelState, 'componentName' | 'componentProps'> => bottomPanel;
