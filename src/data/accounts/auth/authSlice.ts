import { createAction, createReducer, isAnyOf } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import type { Failure } from '@/core/errors/failureOf';
import type { UserRecord } from '@/data/accounts/userRecords';
import { setCurrentFlow, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import type {
  EmailSignupRequest,
  LoginRequest,
  PhoneLoginRequest,
  PhoneSignupRequest,
  ProfileFields,
  ProfileUpdate,
  SocialSignInPayload,
  UserLoaded,
} from './authRecords';
import { formatActiveOrgIdFromServer } from './defaultOrganization';

/** What the requests of the forms are doing. */
const initialAuthSuite = {
  auth: { isLoading: false },
  signin: { errors: [] as string[], withPassword: false },
  signup: { errors: [] as string[] },
  passwordRecovery: { isLoading: false },
  newRecoverPassword: { isLoading: false, error: null as string | null },
  userProfile: { isLoading: false, errors: [] as string[] },
};

const initialState = {
  user: null as UserRecord | null,
  firstName: '',
  lastName: '',
  /** 0: none chosen yet. */
  activeOrganizationId: 0,
  leadName: '',
  isAuthenticated: false,
  /** Everything stays as it is until the same user has signed in again. */
  isSessionExpired: false,
  isFinishedInitAuth: false,
  /** The restore at start gets no answer and goes on trying. */
  isRestoreDelayed: false,
  authError: false,
  ssoError: false,
  /** Why the last attempt came to nothing, when it wasn't for what was typed; the form says it. */
  failure: null as Failure | null,
  /** "1" number taken, "2" number not valid, "3" e-mail taken, "4" password too common. */
  errorCodes: [] as string[],
  ssoInProgress: false,
  profileImageUrlToUpload: null as string | null,
  isPhoneMissing: false,
  isWrongVerification: false,
  authSuite: initialAuthSuite,
  isDisplayLogoutFrames: false,
};

export type AuthState = typeof initialState;

export const initAuthRequest = createAction<string | undefined>('INIT_AUTH_REQUEST');
export const initAuthDelayed = createAction<Failure>('INIT_AUTH_DELAYED');
export const initAuthSuccess = createAction<UserLoaded>('INIT_AUTH_SUCCESS');
export const initAuthFailure = createAction('INIT_AUTH_FAILURE');
export const refreshUser = createAction('REFRESH_USER');
export const refreshUserSuccess = createAction<UserLoaded>('REFRESH_USER_SUCCESS');
export const refreshUserFailure = createAction('REFRESH_USER_FAILURE');
export const setRefreshUserErrors = createAction<string[] | null>('SET_REFRESH_USER_ERRORS');
export const clearUserProfileErrorsByType = createAction<string[]>(
  'CLEAR_USER_PROFILE_ERRORS_BY_TYPE',
);
export const login = createAction<LoginRequest>('LOGIN');
export const loginSuccess = createAction<UserLoaded>('LOGIN_SUCCESS');
export const loginFailure = createAction('LOGIN_FAILURE');
export const loginWithPhone = createAction<PhoneLoginRequest>('LOGIN_WITH_PHONE_REQUEST');
export const stopLoginLoading = createAction('STOP_LOGIN_LOADING');
export const setCodeSent = createAction('SET_CODE_SENT');
export const setIsPhoneMissing = createAction<boolean>('SET_IS_PHONE_MISSING');
export const setWrongVerificationCode = createAction<boolean>('SET_WRONG_VERIFICATION_CODE');
export const setSignupErrorCodes = createAction<{
  errorCodes: string[];
  errorMessage?: string;
}>('SET_AUTH_ERROR_CODES');
/** For all forms before the sign-in. */
export const authFormFailed = createAction<Failure>('AUTH_FORM_FAILED');
export const signupWithPhone = createAction<PhoneSignupRequest>('SIGNUP_WITH_PHONE_REQUEST');
export const signupWithEmail = createAction<EmailSignupRequest>('SIGNUP_WITH_EMAIL_REQUEST');
export const passwordRecovery = createAction<{ email: string; callback?: () => void }>(
  'PASSWORD_RECOVERY_REQUEST',
);
export const passwordRecoverySuccess = createAction('PASSWORD_RECOVERY_SUCCESS');
export const passwordRecoveryError = createAction('PASSWORD_RECOVERY_ERROR', () => ({
  payload: true,
}));
export const resetAuthErrors = createAction('RESET_AUTH_ERRORS');
export const registerSuccess = createAction<UserLoaded>('REGISTER_SUCCESS');
/**
 * Empties all that belongs to the user. `hasEnded`: there is no session left to end, as with a
 * deleted account or after a sign-out in another tab.
 */
export const logout = createAction<{ hasEnded: true } | undefined>('LOGOUT');
/** The server has ended the session of whoever works here: the screens wait for a new sign-in. */
export const sessionExpired = createAction('SESSION_EXPIRED');
export const sessionResumed = createAction('SESSION_RESUMED');
/** Another tab of the browser has signed in or out, or has a newer token. */
export const storedSessionChanged = createAction('STORED_SESSION_CHANGED');
export const setSsoInProgress = createAction<boolean>('SET_SSO_IN_PROGRESS');
export const loginOrRegisterWithSocialToken = createAction<SocialSignInPayload>(
  'LOGIN_OR_REGISTER_WITH_SOCIAL_TOKEN',
);
export const loginOrRegisterWithSocialTokenSuccess = createAction<UserRecord>(
  'LOGIN_OR_REGISTER_WITH_SOCIAL_TOKEN_SUCCESS',
);
export const loginOrRegisterWithSocialTokenError = createAction<Failure>(
  'LOGIN_OR_REGISTER_WITH_SOCIAL_TOKEN_ERROR',
);
export const switchActiveOrganization = createAction<number>('SWITCH_ACTIVE_ORGANIZATION');
export const updateUserProfileAction = createAction<ProfileUpdate>('UPDATE_USER_PROFILE');
export const finalizeUserProfile = createAction<ProfileFields>('FINALIZE_USER_PROFILE');
export const setProfileImageUrlToUpload = createAction<string | null>(
  'SET_PROFILE_IMAGE_URL_TO_UPLOAD',
);
export const setLeadName = createAction<string>('SET_LEAD_NAME');
export const deleteMyUser = createAction('DELETE_MY_USER');
/** `token` is the recovery token of the mailed link. */
export const setNewPassword = createAction<{
  token: string;
  password: string;
  callback?: () => void;
}>('SET_NEW_PASSWORD_REQUEST');
export const setNewPasswordLoading = createAction<boolean>('SET_NEW_PASSWORD_REQUEST_LOADING');
export const setNewPasswordError = createAction<string | null>('SET_NEW_PASSWORD_REQUEST_ERROR');

const setField = fieldSetter<AuthState>();

const setUser = (state: AuthState, { user }: UserLoaded) => {
  state.isAuthenticated = true;
  state.user = user;
};

export const authReducer = createReducer(initialState, builder =>
  builder
    .addCase(initAuthDelayed, (state, { payload }) => {
      state.isRestoreDelayed = true;
      state.failure = payload;
    })
    .addCase(initAuthSuccess, (state, { payload }) => {
      setUser(state, payload);
      state.isFinishedInitAuth = true;
      state.isRestoreDelayed = false;
      state.ssoInProgress = false;
      state.activeOrganizationId = formatActiveOrgIdFromServer(payload.user.organizations) ?? 0;
    })
    .addCase(initAuthFailure, state => {
      state.isAuthenticated = false;
      state.isFinishedInitAuth = true;
      state.isRestoreDelayed = false;
      state.ssoInProgress = false;
    })
    .addCase(refreshUserSuccess, (state, { payload }) => {
      state.user = payload.user;
      state.authSuite.userProfile = initialAuthSuite.userProfile;
    })
    .addCase(refreshUserFailure, state => {
      state.authSuite.userProfile.isLoading = false;
    })
    .addCase(setRefreshUserErrors, (state, { payload }) => {
      state.authSuite.userProfile.errors = payload ?? [];
    })
    .addCase(clearUserProfileErrorsByType, (state, { payload }) => {
      const { userProfile } = state.authSuite;
      if (!userProfile.errors.some(code => payload.includes(code))) return;
      userProfile.errors = userProfile.errors.filter(code => !payload.includes(code));
    })
    .addCase(loginSuccess, (state, { payload }) => {
      setUser(state, payload);
      state.authError = false;
      state.ssoError = false;
      state.isWrongVerification = false;
      state.activeOrganizationId = formatActiveOrgIdFromServer(payload.user.organizations) ?? 0;
    })
    .addCase(loginFailure, state => {
      state.authError = true;
      state.errorCodes = [];
      state.isWrongVerification = false;
      state.authSuite.signin.errors = [];
    })
    .addCase(setIsPhoneMissing, (state, { payload }) => {
      state.isPhoneMissing = payload;
      state.authSuite.auth.isLoading = false;
    })
    .addCase(setWrongVerificationCode, (state, { payload }) => {
      state.isWrongVerification = payload;
      state.authSuite.auth.isLoading = false;
      state.authSuite.signin.errors = [];
    })
    .addCase(setCodeSent, state => {
      // Of the code before.
      state.isWrongVerification = false;
    })
    .addCase(setSignupErrorCodes, (state, { payload }) => {
      state.authError = true;
      state.errorCodes = payload.errorCodes;
      state.authSuite.auth.isLoading = false;
    })
    .addCase(authFormFailed, (state, { payload }) => {
      state.failure = payload;
      state.errorCodes = [];
      state.isPhoneMissing = false;
    })
    .addCase(passwordRecovery, state => {
      state.authSuite.passwordRecovery.isLoading = true;
    })
    .addCase(resetAuthErrors, state => {
      state.ssoError = false;
      state.errorCodes = [];
      state.isPhoneMissing = false;
      state.isWrongVerification = false;
    })
    .addCase(registerSuccess, (state, { payload }) => setUser(state, payload))
    .addCase(logout, (state, { payload }) => ({
      ...initialState,
      isDisplayLogoutFrames: state.isDisplayLogoutFrames || !payload?.hasEnded,
    }))
    .addCase(sessionExpired, state => {
      state.isSessionExpired = true;
    })
    .addCase(sessionResumed, state => {
      state.isSessionExpired = false;
      state.ssoInProgress = false;
      state.authSuite = initialAuthSuite;
    })
    .addCase(setSsoInProgress, setField('ssoInProgress'))
    .addCase(loginOrRegisterWithSocialTokenSuccess, (state, { payload }) => {
      setUser(state, { user: payload, isSignup: false });
      state.ssoInProgress = false;
      state.isFinishedInitAuth = true;
    })
    .addCase(loginOrRegisterWithSocialTokenError, (state, { payload }) => {
      state.ssoInProgress = false;
      state.failure = payload;
      state.ssoError = true;
    })
    .addCase(switchActiveOrganization, setField('activeOrganizationId'))
    .addCase(updateUserProfileAction, (state, { payload }) => {
      state.firstName = payload.firstName ?? '';
      state.lastName = payload.lastName ?? '';
      state.authSuite.userProfile = { isLoading: true, errors: [] };
    })
    .addCase(finalizeUserProfile, state => {
      state.authSuite.userProfile = { isLoading: true, errors: [] };
    })
    .addCase(setProfileImageUrlToUpload, setField('profileImageUrlToUpload'))
    .addCase(setLeadName, setField('leadName'))
    .addCase(setNewPassword, state => {
      state.authSuite.newRecoverPassword = { isLoading: true, error: null };
    })
    .addCase(setNewPasswordLoading, (state, { payload }) => {
      state.authSuite.newRecoverPassword.isLoading = payload;
    })
    .addCase(setNewPasswordError, (state, { payload }) => {
      state.authSuite.newRecoverPassword.error = payload;
    })
    .addMatcher(isAnyOf(login, loginWithPhone), state => {
      state.authSuite.auth.isLoading = true;
      state.authSuite.signin.errors = [];
    })
    .addMatcher(isAnyOf(signupWithPhone, signupWithEmail), state => {
      state.authSuite.auth.isLoading = true;
      state.authSuite.signup = { errors: [] };
    })
    .addMatcher(isAnyOf(stopLoginLoading, setCodeSent), state => {
      state.authSuite.auth.isLoading = false;
    })
    .addMatcher(
      isAnyOf(
        login,
        loginWithPhone,
        signupWithEmail,
        signupWithPhone,
        loginOrRegisterWithSocialToken,
        passwordRecovery,
        setNewPassword,
        setWrongVerificationCode,
        resetAuthErrors,
        initAuthSuccess,
      ),
      state => {
        state.failure = null;
        state.authError = false;
      },
    )
    .addMatcher(isAnyOf(passwordRecoverySuccess, passwordRecoveryError), state => {
      state.authSuite.passwordRecovery.isLoading = false;
    })
    // A form never shows the error or the busy state of the form before it.
    .addMatcher(isAnyOf(setCurrentFlow, setCurrentForm), state => {
      state.errorCodes = [];
      state.failure = null;
      state.authError = false;
      state.ssoError = false;
      state.authSuite = initialAuthSuite;
    }),
);
