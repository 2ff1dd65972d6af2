import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import { logout } from '@/data/accounts/auth/authSlice';
import type {
  OrganizationDetails,
  OrganizationRecord,
  OrgCodeEntry,
  UserRecord,
} from '@/data/accounts/userRecords';

interface RequestStatus {
  isLoading: boolean;
  isSuccess: boolean;
  /** The text that the dialog shows. */
  error: string | null;
}

const IDLE: RequestStatus = { isLoading: false, isSuccess: false, error: null };
const STARTED: RequestStatus = { ...IDLE, isLoading: true };
const DONE: RequestStatus = { ...IDLE, isSuccess: true };
const failed = (error: string): RequestStatus => ({ ...IDLE, error });

/** What is known of the active organization beyond the user's membership. */
const initialState = {
  isLoading: false,
  attributes: { data: null as unknown, isLoading: false, error: null as string | null },
  isOrgCodeLoading: false,
  datas: [] as OptionList[],
  /** The organization that `code` and `joinDeeplink` belong to. */
  codeOrganizationId: null as number | null,
  /** The first one counts. */
  code: null as OrgCodeEntry[] | null,
  joinDeeplink: null as string | null,
  isShowOrganizationForm: false,
  isShowOrganizationLeave: false,
  rename: IDLE,
  leave: IDLE,
  creators: [] as UserRecord[],
  codeError: null as string | null,
  features: [] as number[],
  /** The organization that `features` belong to. */
  featuresOrganizationId: null as number | null,
};

export type OrganizationState = typeof initialState;

const setField = fieldSetter<OrganizationState>();

const startCodes = (state: OrganizationState, organizationId: number | null) => {
  state.codeOrganizationId = organizationId;
  state.isOrgCodeLoading = false;
  state.code = null;
  state.joinDeeplink = null;
  state.codeError = null;
};

const getOrgAttributes = createAction<{ organizationId: number }>('ORGANIZATION/getOrgAttributes');

const organizationSlice = createSlice({
  name: 'ORGANIZATION',
  initialState,
  reducers: {
    fetchOrg(state, { payload }: PayloadAction<number>) {
      state.isLoading = true;
      startCodes(state, payload);
    },
    /** Empty for the product's own organization, and for users without any. */
    fetchOrgSuccess(state, { payload }: PayloadAction<Partial<OrganizationDetails>>) {
      state.datas = formatDatas(payload);
      state.features = payload.features ?? [];
      state.featuresOrganizationId = payload.id ?? state.codeOrganizationId;
      state.isLoading = false;
      if (payload.id === undefined) startCodes(state, null);
    },
    fetchOrgFailure(state) {
      state.isLoading = false;
    },
    fetchOrgCode(state, { payload }: PayloadAction<number>) {
      if (state.codeOrganizationId !== payload) startCodes(state, payload);
      state.isOrgCodeLoading = true;
      state.codeError = null;
    },
    fetchOrgCodeSuccess: setField('code'),
    setOrgCodeError(state, { payload }: PayloadAction<string>) {
      state.isOrgCodeLoading = false;
      state.codeError = payload;
    },
    setIsOrgCodeLoading: setField('isOrgCodeLoading'),
    setJoinOrganizationDeeplink: setField('joinDeeplink'),
    showUpdateUserOrganizationNameForm(state) {
      state.isShowOrganizationForm = true;
      state.rename = IDLE;
    },
    hideUpdateUserOrganizationNameForm(state) {
      state.isShowOrganizationForm = false;
      state.rename = IDLE;
    },
    updateUserOrganizationNameStart(state) {
      state.rename = STARTED;
    },
    updateUserOrganizationNameSuccess(state) {
      state.rename = DONE;
    },
    updateUserOrganizationNameFailure(state, { payload }: PayloadAction<string>) {
      state.rename = failed(payload);
    },
    showLeaveUserOrganization(state) {
      state.isShowOrganizationLeave = true;
      state.leave = IDLE;
    },
    hideLeaveUserOrganization(state) {
      state.isShowOrganizationLeave = false;
      state.leave = IDLE;
    },
    leaveUserOrganizationStart(state) {
      state.leave = STARTED;
    },
    leaveUserOrganizationSuccess(state) {
      state.leave = DONE;
    },
    leaveUserOrganizationFailure(state, { payload }: PayloadAction<string>) {
      state.leave = failed(payload);
    },
    setCreators: setField('creators'),
    setAttributes(state, { payload }: PayloadAction<unknown>) {
      state.attributes.data = payload;
      state.attributes.isLoading = false;
    },
    setAttributesError(state, { payload }: PayloadAction<string>) {
      state.attributes.error = payload;
      state.attributes.isLoading = false;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(getOrgAttributes, state => {
        state.attributes.isLoading = true;
      })
      .addCase(logout, () => initialState),
});

export const {
  fetchOrg,
  fetchOrgSuccess,
  fetchOrgFailure,
  fetchOrgCode,
  fetchOrgCodeSuccess,
  setOrgCodeError,
  setIsOrgCodeLoading,
  setJoinOrganizationDeeplink,
  showUpdateUserOrganizationNameForm,
  hideUpdateUserOrganizationNameForm,
  updateUserOrganizationNameStart,
  updateUserOrganizationNameSuccess,
  updateUserOrganizationNameFailure,
  showLeaveUserOrganization,
  hideLeaveUserOrganization,
  leaveUserOrganizationStart,
  leaveUserOrganizationSuccess,
  leaveUserOrganizationFailure,
  setCreators,
  setAttributes,
  setAttributesError,
} = organizationSlice.actions;

export const organizationReducer = organizationSlice.reducer;

// These only start workflows.
/** Without `isSetDefault: false` the organization becomes the user's default one, too. */
export const switchOrganization = createAction<{
  organization: OrganizationRecord;
  isSetDefault?: boolean;
}>('ORGANIZATION/updateDefaultOrganization');
export const updateUserOrganizationName = createAction<{ id: number; name: string }>(
  'ORGANIZATION/updateUserOrganizationName',
);
/** `id` is the `user_organization_id` of the membership. */
export const leaveUserOrganization = createAction<{ id: number }>(
  'ORGANIZATION/leaveUserOrganization',
);
/** Moves the app into an organization that the user has just joined. */
export const getInOrganization = createAction<{ organizationId: number }>(
  'ORGANIZATION/getInOrganization',
);
export const getCreators = createAction('ORGANIZATION/getCreators');
export const waitForAttributes = createAction('ORGANIZATION/waitForAttributes');

interface OptionList {
  title: string;
  options: unknown;
}

const NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/** The organization's option lists, those with a title. */
const formatDatas = (details: Partial<OrganizationDetails>): OptionList[] =>
  NUMBERS.flatMap(number => {
    const title = details[`data${number}_title`];
    return title ? [{ title, options: details[`data${number}`] }] : [];
  });
