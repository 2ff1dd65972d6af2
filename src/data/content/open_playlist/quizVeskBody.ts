import isEqual from 'fast-deep-equal';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { sectionOf } from '@/data/content/records/sectionOf';
import {
  ESectionType,
  type SummaryCard,
  type VeskRecord,
  type VeskSection,
} from '@/data/content/records/veskRecords';
import { formatQuestionSection } from '@/data/content/vesk_question/formatQuestionToServer';
import type { VeskQuestionState } from '@/data/content/vesk_question/veskQuestionState';
import { formatSummarySection } from '@/data/content/vesk_summary/formatSummaryCardsToServer';
import { summaryInitState } from '@/data/content/vesk_summary/veskSummarySlice';

/** What the creator has made of a quiz vesk. */
export interface QuizVesk {
  vesk: Pick<
    CreateVeskState,
    | 'veskName'
    | 'description'
    | 'veskIcon'
    | 'cover'
    | 'cover_url'
    | 'linked_cover_url'
    | 'veskSettings'
    | 'introMedia'
  >;
  question: VeskQuestionState;
  cards: SummaryCard[];
}

type SentSection = { type: ESectionType };

const getMediaId = ({ introMedia }: QuizVesk['vesk']) =>
  introMedia && 'id' in introMedia ? introMedia.id : undefined;

function formatIntroSection(vesk: QuizVesk['vesk'], taskId?: string): SentSection[] {
  const type = ESectionType.INTRO;
  const id = getMediaId(vesk);
  if (taskId) return [{ type, media: {}, task_id: taskId } as SentSection];
  return id ? [{ type, media: { id } } as SentSection] : [];
}

/** The server wants this one first; it means nothing. */
const contentSection = { type: ESectionType.CONTENT, content: { content: 'somestring' } };

export function formatNewQuizVesk(
  { vesk, question, cards }: QuizVesk,
  { id, default_sharing_mode }: Partial<OrganizationRecord>,
  taskId?: string,
) {
  return {
    organization: id,
    subject: vesk.veskName,
    description: vesk.description,
    icon: vesk.veskIcon?.id,
    background: 1,
    cover: vesk.cover,
    linked_cover_url: vesk.linked_cover_url,
    background_url: null,
    language: 1,
    ...vesk.veskSettings,
    vesk_sections: [
      contentSection,
      ...formatIntroSection(vesk, taskId),
      ...(cards.length ? [formatSummarySection(cards)] : []),
      ...(question.skipped ? [] : [formatQuestionSection(question)]),
    ],
    ...(default_sharing_mode && { sharing_mode: default_sharing_mode }),
  };
}

/** The stored vesk with the sections that the creator has touched. */
export function formatStoredQuizVesk(
  stored: Partial<VeskRecord>,
  { vesk, question, cards }: QuizVesk,
  taskId?: string,
) {
  const storedIntro = sectionOf(stored, ESectionType.INTRO);
  // The same media again would cost the intro its task, and with it the subtitles.
  const isIntroNew = Boolean(taskId) || getMediaId(vesk) !== storedIntro?.media?.id;
  const areCardsNew = cards.length > 0 && !isEqual(cards, summaryInitState.cards);
  const changed: SentSection[] = [
    ...(isIntroNew
      ? formatIntroSection(vesk, taskId).map(section => ({ task_id: null, ...section }))
      : []),
    ...(areCardsNew ? [formatSummarySection(cards)] : []),
    ...(question.skipped ? [] : [formatQuestionSection(question)]),
  ];
  return {
    ...stored,
    extend: undefined,
    subject: vesk.veskName,
    description: vesk.description,
    icon: vesk.veskIcon?.id,
    cover: vesk.cover,
    cover_url: vesk.cover_url,
    linked_cover_url: vesk.linked_cover_url,
    ...vesk.veskSettings,
    vesk_sections: fillIn(stored.vesk_sections ?? [], changed),
  };
}

/** Changed sections keep their place; new ones come last. */
function fillIn(stored: VeskSection[], changed: SentSection[]): SentSection[] {
  const isStored = ({ type }: SentSection) => stored.some(section => section.type === type);
  return [
    ...stored.map(section => ({
      ...section,
      ...changed.find(({ type }) => type === section.type),
    })),
    ...changed.filter(section => !isStored(section)),
  ];
}
