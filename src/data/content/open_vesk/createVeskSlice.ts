import { createReducer } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import { logout } from '@/data/accounts/auth/authSlice';
import { questionSaved } from '@/data/content/question/veskQuestionSlice';
import { EFileType } from '@/data/content/records/veskRecords';
import { summarySaved } from '@/data/content/summary/veskSummarySlice';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import * as actions from './createVeskActions';
import { type CreateVeskState, getInitialCreateVeskState } from './createVeskState';
import { getInitialProcessingStatus } from './introMediaProcessingStatus';
import { mergeEnhancements } from './mergeEnhancements';

const setField = fieldSetter<CreateVeskState>();

const startOver = ({ introMediaProcessingStatus }: CreateVeskState) =>
  getInitialCreateVeskState(introMediaProcessingStatus.counter + 1);

export const createVeskReducer = createReducer(
  () => getInitialCreateVeskState(),
  builder => {
    builder
      .addCase(actions.setVeskName, (state, { payload }) => {
        state.veskName = payload;
        state.isNameSuggestion = false;
      })
      .addCase(actions.setIsNameSuggestionApplied, setField('isNameSuggestion'))
      .addCase(actions.setVeskCover, (state, { payload: { coverId, coverUrl } }) => {
        state.cover = coverId;
        state.cover_url = coverUrl;
        state.linked_cover_url = coverUrl;
        state.coverKeywordSuggestion = null;
      })
      .addCase(actions.setVeskCoverFromUrl, (state, { payload }) => {
        state.cover = null;
        state.cover_url = null;
        state.linked_cover_url = payload;
        state.coverKeywordSuggestion = null;
      })
      .addCase(actions.clearVeskCover, state => {
        state.cover = null;
        state.cover_url = null;
        state.linked_cover_url = '';
      })
      .addCase(actions.setCoverKeywordSuggestion, setField('coverKeywordSuggestion'))
      .addCase(actions.setVeskIcon, setField('veskIcon'))
      .addCase(actions.updateVeskSettings, (state, { payload }) => {
        Object.assign(state.veskSettings, payload);
      });

    builder
      .addCase(actions.setVeskIntro, (state, { payload }) => {
        state.introMedia = payload;
        state.introMediaProcessingStatus = getInitialProcessingStatus(
          state.introMediaProcessingStatus.counter + 1,
        );
      })
      .addCase(actions.setIntroVideoMediaUri, (state, { payload }) => {
        state.introMedia = payload
          ? { isVideoPathLocal: true, file_type: EFileType.VIDEO, media_url: payload }
          : null;
      })
      .addCase(actions.clearVeskMedia, state => {
        state.introMedia = null;
        state.introMediaProcessingStatus = getInitialProcessingStatus(
          state.introMediaProcessingStatus.counter + 1,
        );
      })
      .addCase(actions.clearIntroResults, state => {
        state.taskId = null;
        state.introEnhancements = null;
        state.introSubtitles = null;
        state.introSubtitlesLines = null;
        state.introEnhancementsChanges = {};
        state.summarySuggestionCards = null;
        state.questionSuggestion = null;
        state.coverKeywordSuggestion = null;
      })
      // With the intro goes all that was made of it; what the creator typed stays.
      .addCase(actions.introDeleted, state => ({
        ...startOver(state),
        veskName: state.veskName,
        description: state.description,
        veskIcon: state.veskIcon,
        veskSettings: state.veskSettings,
        isEditMode: state.isEditMode,
      }))
      .addCase(actions.introKept, (state, { payload }) => {
        state.cover = payload.cover;
        state.cover_url = payload.cover_url;
        state.linked_cover_url = payload.linked_cover_url;
        state.introMedia = payload.introMedia;
        state.introEnhancements = payload.extend?.enhancements ?? null;
        state.introSubtitles = payload.extend?.subtitles ?? null;
      })
      .addCase(actions.setIntroMediaProcessingStatus, (state, { payload }) => {
        Object.assign(state.introMediaProcessingStatus, payload);
      })
      .addCase(actions.setVeskIntroDuration, setField('introMediaDuration'))
      .addCase(actions.setIntroTask, setField('taskId'))
      .addCase(actions.setQuestionTask, setField('questionTaskId'));

    builder
      .addCase(actions.setVeskIntroEdited, (state, { payload }) => {
        state.editedSections.intro = payload;
      })
      .addCase(actions.setVeskQuestionEdited, (state, { payload }) => {
        state.editedSections.question = payload;
      })
      .addCase(actions.setVeskSummaryEdited, (state, { payload }) => {
        state.editedSections.summary = payload;
      })
      .addCase(actions.setVeskIntroEnhancementsEdited, (state, { payload }) => {
        state.editedSections.introEnhancements = payload;
      })
      .addCase(questionSaved, state => {
        state.editedSections.question = true;
      })
      .addCase(summarySaved, state => {
        state.editedSections.summary = true;
      })
      .addCase(actions.resetEditedSections, state => {
        state.editedSections = getInitialCreateVeskState().editedSections;
      });

    builder
      .addCase(actions.setIntroEnhancements, (state, { payload }) => {
        if (!payload.enhancements) return;
        state.introEnhancements = mergeEnhancements(state.introEnhancements, payload.enhancements);
      })
      .addCase(actions.setIntroMediaEnabled, (state, { payload }) => {
        state.introEnhancements?.forEach(media => {
          media.approved = true;
          media.enabled = media.id === payload;
        });
      })
      .addCase(actions.setIntroSubtitles, setField('introSubtitles'))
      .addCase(
        actions.setFetchingIntroSubtitlesLines,
        ({ fetchingIntroSubtitlesLines: fetching }, { payload: { id, isFetching } }) => {
          if (isFetching) fetching[id] = true;
          else delete fetching[id];
        },
      )
      .addCase(actions.setIntroSubtitlesLines, (state, { payload }) => {
        state.introSubtitlesLines = payload;
        delete state.fetchingIntroSubtitlesLines[payload.id];
      })
      .addCase(actions.updateIntroSubtitlesLines, (state, { payload }) => {
        const changed = new Map(payload.map(line => [line.num, line]));
        const lines = state.introSubtitlesLines?.lines ?? [];
        state.introSubtitlesLines = {
          ...state.introSubtitlesLines,
          lines: lines.map(line => changed.get(line.num) ?? line),
        };
      })
      .addCase(actions.applyIntroSubtitlesChanges, state => {
        const chosen = state.introEnhancementsChanges.subtitlesEnabledState;
        if (!chosen || !state.introSubtitles) return;
        state.introSubtitles.forEach(track => {
          track.enabled = chosen.enabled && track.locale === chosen.locale;
        });
        state.introSubtitlesLines = { ...state.introSubtitlesLines, enabled: chosen.enabled };
      })
      .addCase(actions.setIntroEnhancementsChanges, setField('introEnhancementsChanges'));

    builder
      .addCase(actions.setSummarySuggestionCards, setField('summarySuggestionCards'))
      .addCase(actions.resetSummarySuggestionCards, state => {
        state.summarySuggestionCards = null;
      })
      .addCase(actions.setQuestionSuggestion, (state, { payload: { open, mcq, survey } }) => {
        state.questionSuggestion = { open, multiChoice: mcq, survey };
      })
      .addCase(actions.resetQuestionSuggestion, state => {
        state.questionSuggestion = null;
      });

    builder
      .addCase(actions.clearCreateVeskState, startOver)
      .addCase(setVeskToEdit, (state, { payload: { createVeskState: loaded } }) => {
        if (!loaded) return state;
        const { extend, ...fields } = loaded;
        return {
          ...fields,
          introEnhancements: extend?.enhancements ?? null,
          introSubtitles: extend?.subtitles ?? null,
          introSubtitlesLines: null,
          // A video on its way to the server is not in the record yet.
          introMedia: fields.introMedia ?? state.introMedia,
          introMediaProcessingStatus: state.introMediaProcessingStatus,
          taskId: state.taskId,
          editedSections: state.editedSections,
          introMediaDuration: state.introMediaDuration,
          summarySuggestionCards: state.summarySuggestionCards,
          questionSuggestion: state.questionSuggestion,
          isNameSuggestion: state.isNameSuggestion,
          coverKeywordSuggestion: state.coverKeywordSuggestion,
        };
      })
      .addCase(cleanEditAndCreateVeskState, startOver)
      .addCase(logout, startOver);
  },
);
