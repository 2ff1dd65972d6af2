import { createAction, createReducer, original } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import isEqual from 'fast-deep-equal';
import { logout } from '@/data/accounts/auth/authSlice';
import type {
  AnswerChoice,
  EQuestionType,
  MediaRecord,
  VeskSection,
} from '@/data/content/records/veskRecords';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { initialAnswers, initialVeskQuestion, type VeskQuestionState } from './veskQuestionState';
import { type SavedQuestion, withStoredIds } from './withStoredIds';

export const setQuestionType = createAction<EQuestionType>('SET_QUESTION_TYPE');
export const setQuestionContent = createAction<string>('SET_QUESTION_CONTENT');
export const setQuestionMedia = createAction<MediaRecord | null>('SET_QUESTION_MEDIA');
export const setQuestionMediaDoneUploading = createAction('SET_QUESTION_MEDIA_DONE_UPLOADING');
export const questionMediaUploadingError = createAction('QUESTION_MEDIA_UPLOADING_ERROR');
export const resetAnswers = createAction('RESET_ANSWERS');
export const setChoices = createAction<AnswerChoice[]>('SET_CHOICES');
export const setSkipQuestion = createAction<boolean>('SET_SKIP_QUESTION');
export const setCreatedQuestion = createAction<boolean>('SET_CREATED_QUESTION');
export const setIsMultiChoice = createAction<boolean>('SET_IS_MULTI_CHOICE');
export const setQuizFirstQuestion = createAction<boolean>('SET_QUIZ_FIRST_QUESTION');
export const setIsQuiz = createAction('SET_IS_QUIZ', () => ({ payload: true }));
/** `shown` is the question at the tap, `loaded` the section that the vesk had on screen until then. */
export const questionSaved = createAction<
  SavedQuestion & { shown: VeskQuestionState; loaded?: VeskSection }
>('QUESTION_SAVED');
/** The question starts over; it stays a quiz question if it was one. */
export const clearQuestions = createAction('CLEAN_QUESTIONS');

const setField = fieldSetter<VeskQuestionState>();

export const veskQuestionReducer = createReducer(initialVeskQuestion, builder => {
  builder
    .addCase(setQuestionType, (state, { payload }) => {
      state.type = payload;
      state.isEdit = true;
    })
    .addCase(setQuestionContent, setField('text'))
    .addCase(setQuestionMedia, (state, { payload }) => {
      state.media = payload;
      state.mediaUploading = false;
    })
    .addCase(setQuestionMediaDoneUploading, state => {
      state.mediaUploading = false;
      state.mediaUploadingError = false;
    })
    .addCase(questionMediaUploadingError, state => {
      state.mediaUploading = false;
      state.mediaUploadingError = true;
    })
    .addCase(resetAnswers, state => {
      state.answers = initialAnswers();
    })
    .addCase(setChoices, (state, { payload }) => {
      state.answers = [...payload];
    })
    .addCase(setSkipQuestion, setField('skipped'))
    .addCase(setCreatedQuestion, setField('isCreated'))
    .addCase(setIsMultiChoice, setField('isMultiChoice'))
    .addCase(setQuizFirstQuestion, setField('isQuizFirstQuestion'))
    .addCase(setIsQuiz, state => {
      state.isQuiz = true;
    })
    .addCase(questionSaved, (state, { payload: { shown: atTap, loaded, ...saved } }) => {
      const shown = original(state)!;
      const { isQuiz } = shown;
      // The vesk may have been opened again, or the editor emptied, while the save was under way.
      const untouched = [
        atTap,
        saved.sent,
        formatQuestionFromServer(loaded),
        initialVeskQuestion(),
      ];
      const isUntouched = untouched.some(question => isEqual({ ...question, isQuiz }, shown));
      return isUntouched
        ? { ...formatQuestionFromServer(saved.section), isQuiz }
        : withStoredIds(shown, saved);
    })
    .addCase(clearQuestions, state => ({ ...initialVeskQuestion(), isQuiz: state.isQuiz }))
    .addCase(setVeskToEdit, (_, { payload }) => ({
      ...initialVeskQuestion(),
      ...payload.questionState,
    }))
    .addCase(cleanEditAndCreateVeskState, initialVeskQuestion)
    .addCase(logout, initialVeskQuestion);
});
