import { fieldSelector } from '@/core/state/fieldSelector';
import { EAppFlow } from './appActivityRecords';
import type { AppActivityState } from './appActivitySlice';

type State = { appActivity: AppActivityState };

const field = fieldSelector((state: State) => state.appActivity);

export const configSelector = field('config');
export const configFailureSelector = field('configFailure');
export const userOrgPreferencesSelector = field('userOrgPreferences');
export const isRequestNotificationPermissionsModalShownSelector = field(
  'isRequestNotificationPermissionsModalShown',
);
export const avaitingEnhancementsSelector = field('avaitingEnhancements');
export const translationsAreInitializedSelector = field('translationsAreInitialized');
export const currentFlowSelector = field('currentFlow');
export const banubaDraftIdsSelector = field('banubaDraftIds');
export const slowConnectionSelector = field('slowConnection');
export const veskIntroHelpersConfigSelector = field('veskIntroHelpersConfig');
export const veskCreatedHelpersConfigSelector = field('veskCreatedHelpersConfig');
export const isGoogleSlidesExplainerVisibleInitialSelector = field(
  'isGoogleSlidesExplainerVisibleInitial',
);
export const isNavigationStackDisplayedSelector = field('isNavigationStackDisplayed');
export const contentLocalesSelector = field('contentLocales');
export const externalActionSelector = field('externalAction');
/** A link has brought the access code of an organization, or somebody has typed it in. */
export const isInvitedSelector = (state: State) =>
  state.appActivity.externalAction?.action === 'joinOrganization';
/** The intro video of a new vesk is on its way, or waits for that. */
export const isIntroUploadingSelector = ({ appActivity: { currentFlow } }: State) =>
  currentFlow?.flow === EAppFlow.VESK_CREATION &&
  currentFlow.hasIntroVideo === true &&
  !currentFlow.videoUploadedToS3;
export const isVideoEditorOpenSelector = field('isVideoEditorOpen');
export const isMobileStatsExplanationVideoWatchedSelector = field(
  'isMobileStatsExplanationVideoWatched',
);

export const featureFlagsSelector = (state: State) => state.appActivity.config?.featureFlags;
export const dialCodeSelector = (state: State) =>
  state.appActivity.userIPInfo?.location?.country?.calling_codes?.[0];
export const countryCodeSelector = (state: State) =>
  state.appActivity.userIPInfo?.location?.country?.alpha2;

// Nobody asks for these yet.
export const acrossSessionsIdSelector = field('acrossSessionsId');
export const isConnectedSelector = field('isConnected');
export const appStateSelector = field('appState');
export const userIPInfoSelector = field('userIPInfo');
