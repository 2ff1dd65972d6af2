import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export const Tabs = { FEED: 0, EXPLORE: 1 } as const;
export type Tabs = (typeof Tabs)[keyof typeof Tabs];

export const EPanel = {
  ORGANIZATIONS: 0,
  NEW_OBJECT: 1,
  FEED_SORTING: 2,
  FEED_OBJECT_TYPE: 3,
  CREATORS: 4,
} as const;
export type EPanel = (typeof EPanel)[keyof typeof EPanel];

const initialState = {
  activeTab: Tabs.FEED as Tabs,
  /** The ideas show for want of content: nobody has asked for them. */
  isExploreLanding: false,
  /** Null: no panel is open. */
  activePanel: null as EPanel | null,
};

const homeScreenSlice = createSlice({
  name: 'HOME_SCREEN',
  initialState,
  reducers: {
    setHomeActiveTab(state, { payload }: PayloadAction<Tabs>) {
      state.activeTab = payload;
      state.isExploreLanding = false;
    },
    landOnExplore(state) {
      state.activeTab = Tabs.EXPLORE;
      state.isExploreLanding = true;
    },
    setActivePanel(state, { payload }: PayloadAction<EPanel | null>) {
      state.activePanel = payload;
    },
    /** Closes the panel when it is the open one. */
    togglePanel(state, { payload }: PayloadAction<EPanel | null>) {
      state.activePanel = payload === state.activePanel ? null : payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase('LOGOUT', () => initialState)
      // What it holds comes first; where there is nothing, the ideas follow.
      .addCase('SWITCH_ACTIVE_ORGANIZATION', state => ({ ...state, activeTab: Tabs.FEED })),
});

type HomeScreenState = typeof initialState;

export const { setHomeActiveTab, landOnExplore, setActivePanel, togglePanel } =
  homeScreenSlice.actions;
export const homeScreenReducer = homeScreenSlice.reducer;

type State = { homeScreen: HomeScreenState };
export const homeTabsActiveTabSelector = (state: State) => state.homeScreen.activeTab;
export const isExploreLandingSelector = (state: State) => state.homeScreen.isExploreLanding;
export const activePanelSelector = (state: State) => state.homeScreen.activePanel;
