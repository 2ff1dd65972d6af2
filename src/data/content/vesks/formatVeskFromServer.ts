import {
  type CreateVeskState,
  getInitialCreateVeskState,
  pickSettings,
} from '@/data/content/open_vesk/createVeskState';
import {
  sectionOf,
  ESectionType,
  type VeskExtend,
  type VeskSection,
} from '@/data/content/records/veskRecords';
import {
  initialVeskQuestion,
  type VeskQuestionState,
} from '@/data/content/question/veskQuestionState';
import type { WrittenSections } from './veskActions';
import type { SelectedVesk } from './veskSlice';

/** `extend` becomes the versions and subtitles of the create-vesk state when it is taken over. */
export type LoadedCreateVeskState = CreateVeskState & { extend?: VeskExtend };

/** A vesk of the server as the states of the edit screens. */
export function formatVeskFromServer(vesk: SelectedVesk) {
  return {
    questionState: formatQuestionFromServer(sectionOf(vesk, ESectionType.QUESTION)),
    summaryCardsState: sectionOf(vesk, ESectionType.SUMMARY)?.summary_cards,
    createVeskState: formatCreateVeskState(vesk, sectionOf(vesk, ESectionType.INTRO)),
  } satisfies Record<keyof WrittenSections | 'createVeskState', unknown>;
}

export function formatQuestionFromServer(section?: VeskSection): VeskQuestionState {
  const initial = initialVeskQuestion();
  if (!section) return initial;
  const [question] = section.questions ?? [];
  if (!question) return { ...initial, skipped: true };
  const { choices, is_multi_choice, ...fields } = question;
  return {
    ...initial,
    ...fields,
    answers: (choices ?? []).map(choice => ({ ...choice })),
    media: section.media,
    isCreated: true,
    isEdit: true,
    isMultiChoice: is_multi_choice,
  };
}

function formatCreateVeskState(vesk: SelectedVesk, intro?: VeskSection): LoadedCreateVeskState {
  const initial = getInitialCreateVeskState();
  return {
    ...initial,
    veskName: vesk.subject ?? '',
    cover: vesk.cover ?? null,
    cover_url: vesk.cover_url ?? null,
    linked_cover_url: vesk.linked_cover_url ?? null,
    veskIcon: vesk.icon ? { id: vesk.icon, image: vesk.icon_url ?? '', name: '' } : null,
    description: vesk.description ?? '',
    introMedia: intro?.media ?? null,
    veskSettings: { ...initial.veskSettings, ...pickSettings(vesk) },
    isEditMode: true,
    extend: vesk.extend,
  };
}
