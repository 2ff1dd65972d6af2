import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isWeb } from '@/platform/os';
import { EAuthFlowType, EAuthFormType } from './authFormRecords';

/** What the sign-in forms show and what was typed into them: lives for one run of the app. */
const initialState = {
  currentFlow: EAuthFlowType.SIGN_IN as EAuthFlowType,
  currentForm: (isWeb ? EAuthFormType.INITIAL : EAuthFormType.AUTH) as EAuthFormType,
  accessCode: '',
  email: '',
  password: '',
  phone: '',
  firstName: '',
  lastName: '',
  /** Of the mailed link that is being used. */
  recoveryToken: null as string | null,
  /** Somebody is signed in whose profile lacks an e-mail or a name. */
  isAuthDataMissing: false,
  isTermsConditionsVisible: false,
  /** Dial code without the "+". */
  userSelectedCountryCode: null as string | null,
};

export type AuthFormState = typeof initialState;

interface MissedAuthData {
  isAuthDataMissing: boolean;
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
}

const authFormSlice = createSlice({
  name: 'AUTH_FORM',
  initialState,
  reducers: {
    setCurrentFlow(state, { payload }: PayloadAction<EAuthFlowType>) {
      state.currentFlow = payload;
    },
    setCurrentForm(state, { payload }: PayloadAction<EAuthFormType>) {
      state.currentForm = payload;
    },
    setAccessCode(state, { payload }: PayloadAction<string>) {
      state.accessCode = payload;
    },
    setEmail(state, { payload }: PayloadAction<string>) {
      state.email = payload;
    },
    setPassword(state, { payload }: PayloadAction<string>) {
      state.password = payload;
    },
    setPhone(state, { payload }: PayloadAction<string>) {
      state.phone = payload;
    },
    setFirstName(state, { payload }: PayloadAction<string>) {
      state.firstName = payload;
    },
    setLastName(state, { payload }: PayloadAction<string>) {
      state.lastName = payload;
    },
    setIsAuthDataMissing(state, { payload }: PayloadAction<boolean>) {
      state.isAuthDataMissing = payload;
    },
    /** Opens the profile form with what the server knows already. */
    setMissedAuthData: (state, { payload }: PayloadAction<MissedAuthData>) => ({
      ...state,
      ...payload,
      currentForm: EAuthFormType.USER_INFO,
    }),
    setTermsConditionsVisible(state, { payload }: PayloadAction<boolean>) {
      state.isTermsConditionsVisible = payload;
    },
    setRecoveryToken(state, { payload }: PayloadAction<string>) {
      state.recoveryToken = payload;
    },
    setUserSelectedCountryCode(state, { payload }: PayloadAction<string | null>) {
      state.userSelectedCountryCode = payload;
    },
    resetAuthForm: () => initialState,
  },
});

export const {
  setCurrentFlow,
  setCurrentForm,
  setAccessCode,
  setEmail,
  setPassword,
  setPhone,
  setFirstName,
  setLastName,
  setIsAuthDataMissing,
  setMissedAuthData,
  setTermsConditionsVisible,
  setRecoveryToken,
  setUserSelectedCountryCode,
  resetAuthForm,
} = authFormSlice.actions;

export const authFormReducer = authFormSlice.reducer;
