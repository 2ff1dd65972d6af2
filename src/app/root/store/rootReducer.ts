import { combineReducers } from '@reduxjs/toolkit';
import { authFormReducer } from '@/accounts/auth_form/authFormSlice';
import { authReducer } from '@/accounts/auth/authSlice';
import { appActivityReducer } from '@/app/core/activity/appActivitySlice';
import { appModalsReducer } from '@/app/core/app_modals/appModalsSlice';
import { homeScreenReducer } from '@/app/core/home_state/homeScreenSlice';
import { bottomPanelReducer } from '@/ui/bottom_panel/bottomPanelSlice';
import { modalControllerReducer } from '@/ui/modal/modalControllerSlice';

/** All state of the app; each key belongs to the folder that its reducer comes from. */
export const rootReducer = combineReducers({
  appActivity: appActivityReducer,
  auth: authReducer,
  authForm: authFormReducer,
  homeScreen: homeScreenReducer,
  bottomPanel: bottomPanelReducer,
  modalController: modalControllerReducer,
  appModals: appModalsReducer,
});

export type RootState = ReturnType<typeof rootReducer>;
