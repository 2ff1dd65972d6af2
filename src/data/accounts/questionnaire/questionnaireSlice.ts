import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { QuestionnaireRecord, UserQuestionnaireRecord } from './questionnaireRecords';

const initialState = {
  questionnairesMap: {} as Record<string, QuestionnaireRecord>,
  /** The last load of the onboarding questions brought none. */
  isOnboardingMissing: false,
  /** A new user has to be asked; the dialog is not queued yet. */
  isOnboardingDue: false,
  /** Null until they have been loaded for this user, or the first answer was given. */
  userQuestionnaires: null as UserQuestionnaireRecord[] | null,
  /** What the server holds of this user is among them. */
  areUserQuestionnairesLoaded: false,
};

type QuestionnaireState = typeof initialState;

const questionnaireSlice = createSlice({
  name: 'questionnaire',
  initialState,
  reducers: {
    loadOnboardingQuestionnaire(state) {
      state.isOnboardingMissing = false;
    },
    onboardingQuestionnaireMissing(state) {
      state.isOnboardingMissing = true;
    },
    onboardingQuestionnaireQueued(state) {
      state.isOnboardingDue = false;
    },
    /** A reload has interrupted the questions. */
    onboardingResumed: () => {},
    setQuestionnaire(state, { payload }: PayloadAction<QuestionnaireRecord>) {
      state.questionnairesMap[payload.id] = payload;
    },
    setUserQuestionnaire(state, { payload }: PayloadAction<UserQuestionnaireRecord>) {
      const records = (state.userQuestionnaires ??= []);
      const index = records.findLastIndex(
        ({ questionnaireId }) => questionnaireId === payload.questionnaireId,
      );
      if (index < 0) records.push(payload);
      else records[index] = payload;
    },
    /** Starts the save of the user's answers to the questionnaire of this id. */
    saveUserQuestionnaire: (_state, _action: PayloadAction<string>) => {},
    loadUserQuestionnaires: () => {},
    /** Null: those of the signed-in user are not loaded yet. */
    setUserQuestionnaires(state, { payload }: PayloadAction<UserQuestionnaireRecord[] | null>) {
      state.userQuestionnaires = payload;
      state.areUserQuestionnairesLoaded = payload !== null;
      // Another user has signed in.
      if (!payload) state.isOnboardingDue = false;
    },
    launchOnboardingQuestionnaire(state) {
      state.isOnboardingDue = true;
    },
  },
});

export const {
  loadOnboardingQuestionnaire,
  onboardingQuestionnaireMissing,
  onboardingQuestionnaireQueued,
  onboardingResumed,
  setQuestionnaire,
  setUserQuestionnaire,
  saveUserQuestionnaire,
  loadUserQuestionnaires,
  setUserQuestionnaires,
  launchOnboardingQuestionnaire,
} = questionnaireSlice.actions;
export const questionnaireReducer = questionnaireSlice.reducer;

type State = { questionnaire: QuestionnaireState };

export const questionnaireSelector =
  (id: string) =>
  ({ questionnaire }: State): QuestionnaireRecord | undefined =>
    questionnaire.questionnairesMap[id];

export const isOnboardingMissingSelector = (state: State) =>
  state.questionnaire.isOnboardingMissing;
export const isOnboardingDueSelector = (state: State) => state.questionnaire.isOnboardingDue;

export const userQuestionnairesSelector = (state: State) => state.questionnaire.userQuestionnaires;
export const areUserQuestionnairesLoadedSelector = (state: State) =>
  state.questionnaire.areUserQuestionnairesLoaded;

/** Of two records of one questionnaire the later one counts. */
export const userQuestionnaireByQuestionnaireIdSelector = (id: string) => (state: State) =>
  userQuestionnairesSelector(state)?.findLast(({ questionnaireId }) => questionnaireId === id);
