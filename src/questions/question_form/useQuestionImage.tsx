import type { ReactNode } from 'react';
import type { QuestionFormSettings } from './questionForms';

export function useQuestionImage(_settings: QuestionFormSettings, _from: string) {
  return {
    uri: null as string | null,
    isUploading: false,
    choose: () => undefined,
    remove: () => undefined,
    dialogs: null as ReactNode,
  };
}
