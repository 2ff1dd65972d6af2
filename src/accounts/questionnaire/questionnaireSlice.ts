/*
 * Keeps the questionnaires by id, and apart from them the list that belongs to the user. The
 * workflows look here through the selectors before they ask the server, so what counts as empty
 * decides whether a request goes out.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { setUserQuestionnaires } from '@/accounts/profile/questionnaireActions';
import type { QuestionnaireRecord, UserQuestionnaireRecord } from './questionnaireRecords';

export interface QuestionnaireState {
  questionnairesMap: Record<string, QuestionnaireRecord>;
  /** Null until they have been loaded for this user. */
  userQuestionnaires: UserQuestionnaireRecord[] | null;
}

const initialState: QuestionnaireState = { questionnairesMap: {}, userQuestionnaires: null };

const questionnaireSlice = createSlice({
  name: 'questionnaire',
  initialState,
  reducers: {
    /** Only starts the workflow. */
    loadOnboardingQuestionnaire: () => {},
    // A record whose id is already in the map replaces the older one.
    setQuestionnaire(state, { payload }: PayloadAction<QuestionnaireRecord>) {
      state.questionnairesMap[payload.id] = payload;
    },
  },
  // The action is created outside this slice, so it is handled here and not among the slice's own
  // reducers.
  extraReducers: builder =>
    builder.addCase(setUserQuestionnaires, (state, { payload }) => {
      // A payload of null puts the list back to "not loaded", and the next load asks the server
      // again.
      state.userQuestionnaires = payload as UserQuestionnaireRecord[] | null;
    }),
});

export const { loadOnboardingQuestionnaire, setQuestionnaire } = questionnaireSlice.actions;
export const questionnaireReducer = questionnaireSlice.reducer;

type State = { questionnaire: QuestionnaireState };

/**
 * Takes the id first and returns the selector; undefined means that no record with this id is
 * stored.
 */
export const questionnaireSelector =
  (id: string) =>
  ({ questionnaire }: State): QuestionnaireRecord | undefined =>
    questionnaire.questionnairesMap[id];

export const userQuestionnairesSelector = (state: State) => state.questionnaire.userQuestionnaires;

/** Of two records of one questionnaire the later one counts. */
export const userQuestionnaireByQuestionnaireIdSelector = (id: string) => (state: State) =>
  userQuestionnairesSelector(state)?.findLast(({ questionnaireId }) => questionnaireId === id);
