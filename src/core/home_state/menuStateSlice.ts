import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The panels that slide over the side menu. */
export const EDrawerModal = {
  Organization: 'Organization',
  Profile: 'Profile',
  InviteCollaborators: 'InviteCollaborators',
} as const;
export type EDrawerModal = (typeof EDrawerModal)[keyof typeof EDrawerModal];

interface MenuState {
  openedModal: EDrawerModal | null;
}

const initialState: MenuState = { openedModal: null };

const menuStateSlice = createSlice({
  name: 'MENU_STATE',
  initialState,
  reducers: {
    setDrawerModal(state, { payload }: PayloadAction<EDrawerModal>) {
      state.openedModal = payload;
    },
    closeDrawerModal(state) {
      state.openedModal = null;
    },
  },
});

export const { setDrawerModal, closeDrawerModal } = menuStateSlice.actions;
export const menuStateReducer = menuStateSlice.reducer;

type State = { menuState: MenuState };
export const drawerModalSelector = (state: State) => state.menuState.openedModal;
