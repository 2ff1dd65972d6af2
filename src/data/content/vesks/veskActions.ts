import { createAction } from '@reduxjs/toolkit';
import type { Failure } from '@/core/errors/failureOf';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import type {
  ESectionType,
  SummaryCard,
  VeskRecord,
  VeskSection,
} from '@/data/content/records/veskRecords';
import type { Changes, RecordChange } from '@/data/content/saving/recordChanges';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
import type { LoadedCreateVeskState } from './formatVeskFromServer';
import type { ItemLoadingState, SelectedVesk, SelectedVeskIntroVideo } from './veskSlice';

type VeskPatch = Partial<VeskRecord> & Pick<VeskRecord, 'id'>;
type Callback = () => void;

/** The parts that a creator writes, as their editors hold them. */
export interface WrittenSections {
  questionState?: Partial<VeskQuestionState> | null;
  summaryCardsState?: SummaryCard[] | null;
}

/** What the edit screens are filled from. */
interface VeskToEditPayload extends WrittenSections {
  /** Null leaves the create-vesk state as it is. */
  createVeskState?: LoadedCreateVeskState | null;
  selectedVesk: SelectedVesk;
}

// All vesks met so far
export const setVesks = createAction<VeskPatch[]>('SET_VESKS');
export const updateVeskSection = createAction<{ veskId: number; section: VeskSection }>(
  'UPDATE_VESK_SECTION',
);
export const veskSectionDeleted = createAction<{ veskId: number; type: ESectionType }>(
  'VESK_SECTION_DELETED',
);
/** What the server has of a vesk by now, or some of it: it shows wherever the vesk does. */
export const updateFeedVesk = createAction<{ veskId: number; vesk: Partial<VeskRecord> }>(
  'UPDATE_FEED_VESK',
);
export const setVesksLoadingState =
  createAction<({ veskId: number } & ItemLoadingState)[]>('SET_VESKS_LOADING_STATE');
export const setHasVesks = createAction<boolean>('SET_HAS_VESKS');

// The vesk being created, edited or previewed
export const setVeskToEdit = createAction<VeskToEditPayload>('SET_VESK_TO_EDIT');
/** The server now has the vesk being created; what was filled in meanwhile stays. */
export const newVeskCreated = createAction<{ veskNumber: number; vesk: VeskRecord }>(
  'NEW_VESK_CREATED',
);
export const setSelectedVeskIntroVideo = createAction<SelectedVeskIntroVideo>(
  'SET_SELECTED_VESK_INTRO_VIDEO',
);
export const setVeskLoading = createAction<boolean>('SET_VESK_LOADING');
/** Nothing is being edited any more: the next save begins a new vesk. */
export const cleanEditAndCreateVeskState = createAction('CLEAN_EDIT_AND_CREATE_VESK_STATE');

// These start work; the first two change the store at once as well.
export const deleteVesk = createAction('DELETE_VESK', (veskId: number, name?: string) => ({
  payload: veskId,
  // It is told when the server refuses.
  meta: name,
}));
/** Gone, out of all playlists as well. */
export const deleteVeskSuccess = createAction<number>('DELETE_VESK_SUCCESS');
/** The server has kept it. */
export const deleteVeskFailure = createAction<number>('DELETE_VESK_FAILURE');
export const fetchFullVesks = createAction<number[]>('FETCH_FULL_VESKS');
export const fetchHasVesks = createAction('FETCH_HAS_VESKS');
export const cloneAndFetchVesk = createAction(
  'CLONE_AND_FETCH',
  (veskId: number, callback?: Callback, onError?: Callback) => ({
    payload: { veskId, callback, onError },
  }),
);
/** Without a callback the edit state is emptied first: its screen shows already. */
export const fetchVeskToEditRequest = createAction(
  'FETCH_VESK_TO_EDIT_REQUEST',
  (veskId: number, callback?: Callback, onError?: (failure?: Failure) => void) => ({
    payload: { veskId, callback, onError },
  }),
);
export const prepareVeskEditScreen = createAction('PREPARE_VESK_EDIT_SCREEN', (veskId: number) => ({
  payload: { veskId },
}));
export const copyVesk = createAction<{
  vesk: Pick<VeskRecord, 'id' | 'subject'>;
  /** Without one the copy stays in the active organization. */
  org?: Pick<OrganizationRecord, 'id' | 'name'>;
}>('COPY_VESK');
/** For a vesk opened from outside: goes to its organization first. */
export const onAttributes = createAction<{
  veskId: number;
  callback?: (result: { attributes: unknown }) => void;
}>('ON_ATTRIBUTES');
/** Fields of the vesk itself: its name, cover or settings. */
export const updateVeskData = createAction(
  'PATCH_VESK_DATA',
  (id: number, changes?: Changes<VeskRecord>): { payload: RecordChange<VeskRecord> } => ({
    payload: { id, changes },
  }),
);
export const indexVesks = createAction<{ veskIds: number[] }>('INDEX_VESKS');
export const triggerCreatedVeskTransactionalCommunication = createAction<{ veskId: number }>(
  'TRIGGER_CREATED_VESK_TRANSACTIONAL_COMMUNICATION',
);

// No screen sends these yet.
export const updateSelectedVesk = createAction<Partial<VeskRecord>>('UPDATE_SELECTED_VESK');
export const setSelectedVeskName = createAction<string>('SET_SELECTED_VESK_NAME');
export const setSelectedVeskCover = createAction<string>('SET_SELECTED_VESK_COVER');
export const setCreatedVeskIntroSection = createAction<VeskSection>(
  'SET_CREATED_VESK_INTRO_SECTION',
);
