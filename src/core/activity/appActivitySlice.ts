import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import { nanoid } from 'nanoid/non-secure';
import type { Failure } from '@/core/errors/failureOf';
import { isWeb } from '@/platform/os';
import {
  EAppState,
  type AppConfig,
  type ContentLocale,
  type CurrentFlow,
  type ExternalAction,
  type HelpersConfig,
  type LogRecord,
  type TrackedEvent,
  type UserIPInfo,
  type UserOrgPreferences,
} from './appActivityRecords';

/** These outlive a restart. */
export const PERSISTED_FIELDS = [
  'acrossSessionsId',
  'currentFlow',
  'banubaDraftIds',
  'isGoogleSlidesExplainerVisibleInitial',
] as const;

export type PersistedAppActivity = Pick<AppActivityState, (typeof PERSISTED_FIELDS)[number]>;

export const initialAppActivityState = {
  /** One id for the life of the installation. */
  acrossSessionsId: nanoid(10),
  currentFlow: null as CurrentFlow | null,
  config: null as AppConfig | null,
  /** Why it, or the texts, keep the start waiting. */
  configFailure: null as Failure | null,
  isCaptchaInitialized: isWeb,
  /** Null until it has been read from the device. */
  isRequestNotificationPermissionsModalShown: null as boolean | null,
  userOrgPreferences: {
    skip_create_vesk_flow_overview_screen: null,
    skip_create_playlist_flow_overview_screen: null,
    skip_edit_media_overview_modal: null,
  } as UserOrgPreferences,
  userIPInfo: null as UserIPInfo | null,
  /** Vesk id to the ISO time at which it began to wait. */
  avaitingEnhancements: {} as Record<string, string>,
  translationsAreInitialized: false,
  banubaDraftIds: [] as string[],
  /** Null when the system cannot tell. */
  isConnected: true as boolean | null,
  appState: isWeb ? EAppState.active : (EAppState.launch as EAppState),
  slowConnection: { isSlowConnection: false, isDismissed: false },
  veskIntroHelpersConfig: null as HelpersConfig | null,
  veskCreatedHelpersConfig: null as HelpersConfig | null,
  isGoogleSlidesExplainerVisibleInitial: true,
  /** None when they couldn't be loaded, null until that is known. */
  contentLocales: null as ContentLocale[] | null,
  externalAction: null as ExternalAction | null,
  isNavigationStackDisplayed: false,
  isVideoEditorOpen: false,
  isMobileStatsExplanationVideoWatched: false,
};

export type AppActivityState = typeof initialAppActivityState;

const setField = fieldSetter<AppActivityState>();

const appActivitySlice = createSlice({
  name: 'appActivity',
  initialState: initialAppActivityState,
  reducers: {
    restored: (state, { payload }: PayloadAction<Partial<PersistedAppActivity>>) =>
      Object.assign(state, payload),
    setConfig(state, { payload }: PayloadAction<AppConfig>) {
      state.config = { ...state.config, ...payload };
    },
    setIsCaptchaInitialized: setField('isCaptchaInitialized'),
    setIsRequestNotificationPermissionsModalShown: setField(
      'isRequestNotificationPermissionsModalShown',
    ),
    userOrgPreferencesSuccess: setField('userOrgPreferences'),
    setAvaitingEnhancements: setField('avaitingEnhancements'),
    setVeskAvaitingEnhancements: {
      // The time is taken here: a reducer gives the same state whenever it runs.
      prepare: (payload: { veskId: number; isAvaitingEnhancements: boolean }) => ({
        payload: { ...payload, since: new Date().toISOString() },
      }),
      reducer(
        state,
        {
          payload,
        }: PayloadAction<{ veskId: number; isAvaitingEnhancements: boolean; since: string }>,
      ) {
        if (payload.isAvaitingEnhancements) {
          state.avaitingEnhancements[payload.veskId] = payload.since;
        } else {
          delete state.avaitingEnhancements[payload.veskId];
        }
      },
    },
    setConfigFailure: setField('configFailure'),
    setTranslationsAreInitialized(state) {
      state.translationsAreInitialized = true;
    },
    setCurrentFlow(state, { payload }: PayloadAction<CurrentFlow | null>) {
      state.currentFlow = payload && { ...state.currentFlow, ...payload };
    },
    setBanubaDraftIds: setField('banubaDraftIds'),
    setIsConnected: setField('isConnected'),
    setAppState: setField('appState'),
    setSlowConnection(
      state,
      { payload }: PayloadAction<Partial<AppActivityState['slowConnection']>>,
    ) {
      Object.assign(state.slowConnection, payload);
    },
    setVeskIntroHelpersConfig: setField('veskIntroHelpersConfig'),
    setVeskCreatedHelpersConfig: setField('veskCreatedHelpersConfig'),
    setIsGoogleSlidesExplainerVisibleInitial: setField('isGoogleSlidesExplainerVisibleInitial'),
    setContentLocales: setField('contentLocales'),
    setExternalAction: setField('externalAction'),
    setIsNavigationStackDisplayed: setField('isNavigationStackDisplayed'),
    setUserIPInfo: setField('userIPInfo'),
    setIsVideoEditorOpen: setField('isVideoEditorOpen'),
    setIsMobileStatsExplanationVideoWatched: setField('isMobileStatsExplanationVideoWatched'),
  },
});

export const {
  restored,
  setConfig,
  setIsCaptchaInitialized,
  setIsRequestNotificationPermissionsModalShown,
  userOrgPreferencesSuccess,
  setAvaitingEnhancements,
  setVeskAvaitingEnhancements,
  setConfigFailure,
  setTranslationsAreInitialized,
  setCurrentFlow,
  setBanubaDraftIds,
  setIsConnected,
  setAppState,
  setSlowConnection,
  setVeskIntroHelpersConfig,
  setVeskCreatedHelpersConfig,
  setIsGoogleSlidesExplainerVisibleInitial,
  setContentLocales,
  setExternalAction,
  setIsNavigationStackDisplayed,
  setUserIPInfo,
  setIsVideoEditorOpen,
  setIsMobileStatsExplanationVideoWatched,
} = appActivitySlice.actions;

export const appActivityReducer = appActivitySlice.reducer;

// These only start workflows.
export const loadConfig = createAction('appActivity/loadConfig');
export const initCaptcha = createAction('appActivity/initCaptcha');
export const runInit = createAction('appActivity/runInit');
export const updateUserOrgPreferences = createAction<Partial<UserOrgPreferences>>(
  'appActivity/updateUserOrgPreferences',
);
export const setRequestNotificationPermissionsModalShown = createAction<boolean>(
  'appActivity/setNotificationPermission',
);
export const startVeskCreation = createAction('appActivity/startVeskCreation');
export const startPlaylistCreation = createAction('appActivity/startPlaylistCreation');
export const loadVeskHelperConfigs = createAction('appActivity/loadVeskHelperConfigs');
export const loadContentLocales = createAction('appActivity/loadContentLocales');
export const applyExternalAction = createAction<ExternalAction>('appActivity/applyExternalAction');
export const runExternalAction = createAction('appActivity/runExternalAction');

// The one reporting channel of the whole app.
export const trackEvent = createAction<TrackedEvent>('appActivity/trackEvent');
export const log = createAction<LogRecord>('appActivity/log');
export const logError = createAction<LogRecord>('appActivity/logError');
