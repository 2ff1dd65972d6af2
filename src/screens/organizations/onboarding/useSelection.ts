import { useState } from 'react';
import type {
  QuestionnaireAnswer,
  QuestionnaireQuestion,
} from '@/data/accounts/questionnaire/questionnaireRecords';

/** The stored answer as options or as a typed text; a text needs a question that takes one. */
export function readAnswer(question: QuestionnaireQuestion, answer?: QuestionnaireAnswer) {
  const value = answer?.value;
  if (Array.isArray(value)) return { selection: value, customText: '', isCustom: false };
  if (typeof value !== 'string' || !value) {
    return { selection: [], customText: '', isCustom: false };
  }
  const isOption = question.options?.some(({ id }) => id === value) ?? false;
  if (isOption) return { selection: [value], customText: '', isCustom: false };
  return { selection: [], customText: value, isCustom: question.allowCustomValue === true };
}

/** What is chosen or typed before it is given as the answer. */
export function useSelection(question: QuestionnaireQuestion, answer?: QuestionnaireAnswer) {
  const [initial] = useState(() => readAnswer(question, answer));
  const [isCustom, setIsCustom] = useState(initial.isCustom);
  const [selection, setSelection] = useState(initial.selection);
  const [customText, setCustomText] = useState(initial.customText);
  const toggle = (id: string) =>
    setSelection(chosen =>
      chosen.includes(id) ? chosen.filter(each => each !== id) : [...chosen, id],
    );
  const switchMode = () => setIsCustom(!isCustom);
  return { isCustom, switchMode, selection, toggle, customText, setCustomText };
}
