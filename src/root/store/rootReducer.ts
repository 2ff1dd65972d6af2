import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { authFormReducer } from '@/data/accounts/auth_form/authFormSlice';
import { authReducer } from '@/data/accounts/auth/authSlice';
import { organizationReducer } from '@/data/accounts/organizations/organizationSlice';
import { questionnaireReducer } from '@/data/accounts/questionnaire/questionnaireSlice';
import { appActivityReducer } from '@/core/activity/appActivitySlice';
import { appModalsReducer } from '@/core/app_modals/appModalsSlice';
import { homeScreenReducer } from '@/core/home_state/homeScreenSlice';
import { createPlaylistReducer } from '@/data/content/open_playlist/createPlaylistSlice';
import { createVeskReducer } from '@/data/content/open_vesk/createVeskSlice';
import { draftsReducer } from '@/data/content/drafts/draftsSlice';
import { feedReducer } from '@/data/content/feed/feedSlice';
import { iconsReducer } from '@/data/content/icons/iconsSlice';
import { playlistReducer } from '@/data/content/playlists/playlistSlice';
import { keptSavesReducer } from '@/data/content/saving/keptSaves';
import { veskQuestionReducer } from '@/data/content/question/veskQuestionSlice';
import { veskSummaryReducer } from '@/data/content/summary/veskSummarySlice';
import { veskReducer } from '@/data/content/vesks/veskSlice';
import { vesksFeedReducer } from '@/data/content/vesks_feed/vesksFeedSlice';
import { exploreVesksReducer } from '@/data/content/explore/exploreVesksSlice';
import { menuStateReducer } from '@/core/home_state/menuStateSlice';
import { sharePanelReducer } from '@/data/sharing/sharePanelSlice';
import { attributesReducer } from '@/data/stats/attributes/attributesSlice';
import { analyticsOverviewReducer } from '@/data/stats/counters/analyticsOverviewSlice';
import { analyticsReducer } from '@/data/stats/lists/analyticsSlice';
import { bottomPanelReducer } from '@/ui/bottom_panel/bottomPanelSlice';
import { modalControllerReducer } from '@/ui/modal/modalControllerSlice';
import type { CloudAssetsState } from '@/data/video_editor/assets/cloudAssetsSlice';
import type { VideoEditorState } from '@/data/video_editor/videoEditorState';

/** The state of the app from the first moment on; each key belongs to the folder that its reducer comes from. */
export const startReducers = {
  appActivity: appActivityReducer,
  auth: authReducer,
  vesk: veskReducer,
  playlist: playlistReducer,
  createPlaylist: createPlaylistReducer,
  icons: iconsReducer,
  veskQuestion: veskQuestionReducer,
  createVesk: createVeskReducer,
  veskSummary: veskSummaryReducer,
  keptSaves: keptSavesReducer,
  homeScreen: homeScreenReducer,
  menuState: menuStateReducer,
  org: organizationReducer,
  bottomPanel: bottomPanelReducer,
  modalController: modalControllerReducer,
  appModals: appModalsReducer,
  drafts: draftsReducer,
  feed: feedReducer,
  vesksFeed: vesksFeedReducer,
  exploreVesks: exploreVesksReducer,
  sharePanel: sharePanelReducer,
  questionnaire: questionnaireReducer,
  authForm: authFormReducer,
  analytics: analyticsReducer,
  analyticsOverview: analyticsOverviewReducer,
  attributes: attributesReducer,
};

const startReducer = combineReducers(startReducers);

/** What the signed-in app adds (main/addMainReducers.ts). */
interface MainState {
  videoEditor: VideoEditorState;
  cloudAssets: CloudAssetsState;
}
export type RootState = ReturnType<typeof startReducer> & MainState;

export const rootReducer = startReducer as unknown as Reducer<RootState>;
