import { combineReducers } from '@reduxjs/toolkit';
import { authFormReducer } from '@/accounts/auth_form/authFormSlice';
import { authReducer } from '@/accounts/auth/authSlice';
import { organizationReducer } from '@/accounts/organizations/organizationSlice';
import { questionnaireReducer } from '@/accounts/questionnaire/questionnaireSlice';
import { appActivityReducer } from '@/app/core/activity/appActivitySlice';
import { appModalsReducer } from '@/app/core/app_modals/appModalsSlice';
import { homeScreenReducer } from '@/app/core/home_state/homeScreenSlice';
import { createPlaylistReducer } from '@/content/create_playlist/createPlaylistSlice';
import { createVeskReducer } from '@/content/create_vesk/createVeskSlice';
import { draftsReducer } from '@/content/drafts/draftsSlice';
import { feedReducer } from '@/content/feed/feedSlice';
import { iconsReducer } from '@/content/icons/iconsSlice';
import { playlistReducer } from '@/content/playlists/playlistSlice';
import { veskQuestionReducer } from '@/content/vesk_question/veskQuestionSlice';
import { veskSummaryReducer } from '@/content/vesk_summary/veskSummarySlice';
import { veskReducer } from '@/content/vesks/veskSlice';
import { vesksFeedReducer } from '@/content/vesks_feed/vesksFeedSlice';
import { exploreVesksReducer } from '@/feeds/explore/exploreVesksSlice';
import { menuStateReducer } from '@/home/drawer_modals/menuStateSlice';
import { sharePanelReducer } from '@/sharing/share_panel/sharePanelSlice';
import { attributesReducer } from '@/stats_data/attributes/attributesSlice';
import { analyticsOverviewReducer } from '@/stats_data/counters/analyticsOverviewSlice';
import { analyticsReducer } from '@/stats_data/lists/analyticsSlice';
import { bottomPanelReducer } from '@/ui/bottom_panel/bottomPanelSlice';
import { modalControllerReducer } from '@/ui/modal/modalControllerSlice';
import { videoEditorReducer } from '@/video_editor/videoEditorSlice';

/** All state of the app; each key belongs to the folder that its reducer comes from. */
export const rootReducer = combineReducers({
  appActivity: appActivityReducer,
  auth: authReducer,
  vesk: veskReducer,
  playlist: playlistReducer,
  createPlaylist: createPlaylistReducer,
  icons: iconsReducer,
  veskQuestion: veskQuestionReducer,
  createVesk: createVeskReducer,
  veskSummary: veskSummaryReducer,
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
  videoEditor: videoEditorReducer,
  analytics: analyticsReducer,
  analyticsOverview: analyticsOverviewReducer,
  attributes: attributesReducer,
});

export type RootState = ReturnType<typeof rootReducer>;
