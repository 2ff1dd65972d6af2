import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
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

type MissedAuthData = Pick<
  AuthFormState,
  'isAuthDataMissing' | 'firstName' | 'lastName' | 'email' | 'phone'
>;

const setField = fieldSetter<AuthFormState>();

const authFormSlice = createSlice({
  name: 'AUTH_FORM',
  initialState,
  reducers: {
    setCurrentFlow: setField('currentFlow'),
    setCurrentForm: setField('currentForm'),
    setAccessCode: setField('accessCode'),
    setEmail: setField('email'),
    setPassword: setField('password'),
    setPhone: setField('phone'),
    setFirstName: setField('firstName'),
    setLastName: setField('lastName'),
    setIsAuthDataMissing: setField('isAuthDataMissing'),
    /** Opens the profile form with what the server knows already. */
    setMissedAuthData: (state, { payload }: PayloadAction<MissedAuthData>) => ({
      ...state,
      ...payload,
      currentForm: EAuthFormType.USER_INFO,
    }),
    setTermsConditionsVisible: setField('isTermsConditionsVisible'),
    setRecoveryToken: setField('recoveryToken'),
    setUserSelectedCountryCode: setField('userSelectedCountryCode'),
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
