import type { Action } from '@reduxjs/toolkit';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import {
  setQuestionSuggestion,
  setSummarySuggestionCards,
} from '@/data/content/open_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { QuestionSuggestions } from '@/data/content/records/veskRecords';
import type { IntroTrackingRun } from '@/data/content/subtitles/introTracking';
import { isVeskQuestionCreatedSelector } from '@/data/content/question/veskQuestionSelectors';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
import { isVeskSummaryCreatedSelector } from '@/data/content/summary/veskSummarySelectors';
import type { VeskSummaryState } from '@/data/content/summary/veskSummarySlice';
import { getQuestionSuggestion, getSummarySuggestion } from '@/data/content/vesks/veskApi';
import { endStage, failStage, isLeft, isOnScreen, type SuggestionStage } from './suggestionStage';

const { INACTIVE, SUCCESS, NOT_APPLICABLE } = EIntroMediaProcessingStatus;
const { VeskEditQuestion, CreateSummaryNotes } = Routes.CreateVeskStack;

interface SectionSuggestion<Answer> {
  event: string;
  stage: SuggestionStage;
  request: (taskId: string) => Promise<{ data: Answer }>;
  /** Where the creator writes the section. */
  editor: string;
  isSaved: (state: { veskQuestion: VeskQuestionState; veskSummary: VeskSummaryState }) => boolean;
  /** Nothing when the answer has nothing to offer. */
  read: (answer: Answer) => { tracked: string; props?: object; apply: Action } | undefined;
}

/** Offers the creator a section, unless it is being written or saved already. */
const suggestSection = <Answer>(section: SectionSuggestion<Answer>) =>
  function* offer(run: IntroTrackingRun): SagaGenerator<void> {
    const { event, stage } = section;
    const start = Date.now();
    try {
      const { data: answer } = yield* call(section.request, run.initialTaskId);
      const metrics = { [`${stage}RequestTs`]: Date.now() - start };
      const end = (status: EIntroMediaProcessingStatus, outcome: string, data?: object) =>
        endStage(run, stage, status, { event: `${event}: ${outcome}`, data, metrics });
      // Asked after the request: the creator has gone on meanwhile.
      const isSaved = yield* select(section.isSaved);
      const isWriting = isOnScreen(section.editor);
      if (isSaved || isWriting || (yield* isLeft(run))) {
        yield* end(INACTIVE, 'skipping suggestion', { isSaved, isWriting });
        return;
      }
      const offered = section.read(answer);
      if (!offered) {
        yield* end(NOT_APPLICABLE, 'no suggestion');
        return;
      }
      const props = { vesk_id: run.trackingMeta.veskId, ...offered.props };
      yield* put(trackEvent({ event: offered.tracked, props }));
      yield* put(offered.apply);
      yield* end(SUCCESS, 'apply suggestion', { answer });
    } catch (error) {
      yield* failStage(run, stage, event, error);
    }
  };

export const setQuestionSuggestionSaga = suggestSection<QuestionSuggestions | null>({
  event: 'setQuestionSuggestionSaga',
  stage: 'questionSuggestion',
  request: getQuestionSuggestion,
  editor: VeskEditQuestion,
  isSaved: isVeskQuestionCreatedSelector,
  read: answer =>
    answer && Object.keys(answer).length > 0
      ? { tracked: 'apply_question_suggestion', apply: setQuestionSuggestion(answer) }
      : undefined,
});

export const setSummarySuggestionSaga = suggestSection<unknown>({
  event: 'setSummarySuggestionSaga',
  stage: 'summarySuggestion',
  request: getSummarySuggestion,
  editor: CreateSummaryNotes,
  isSaved: isVeskSummaryCreatedSelector,
  read(answer) {
    const texts = (Array.isArray(answer) ? answer : []).filter(
      (text): text is string => typeof text === 'string' && text.trim() !== '',
    );
    if (texts.length === 0) return undefined;
    const apply = setSummarySuggestionCards(texts);
    return { tracked: 'apply_summary_suggestion', props: { number: texts.length }, apply };
  },
});
