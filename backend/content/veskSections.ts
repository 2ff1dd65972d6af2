import {
  EQuestionType,
  ESectionType,
  ESummaryCardFont,
  type AnswerChoice,
  type MediaRecord,
  type QuestionRecord,
  type SummaryCard,
  type VeskPart,
  type VeskSection,
  hasChoices,
  hasRightAnswer,
} from '@/data/content/records/veskRecords';
import type { StoredUser } from '../accounts/accountRecords';
import { requireMember } from '../accounts/rights';
import { isRecord, oneOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { requireTask } from '../processing/tasks';
import type { StoredVesk } from './contentRecords';
import { findMedia } from './sentFiles';
import { flagOf, longText } from './veskFields';
import { asMediaRecord } from './veskView';

type Fields = Record<string, unknown>;
type User = Readonly<StoredUser>;

const EAlign = { center: 'center', left: 'left', right: 'right' } as const;
const MAX_CHOICES = 50;
const MAX_CARDS = 100;
const MAX_SECTIONS = Object.keys(ESectionType).length;

const emptySection = { media: null, task_id: null, questions: [], summary_cards: [] };

export const sectionOf = (vesk: Readonly<StoredVesk>, type: ESectionType) =>
  vesk.vesk_sections.find(section => section.type === type);

export function withSection(vesk: Readonly<StoredVesk>, section: VeskSection) {
  const isThere = vesk.vesk_sections.some(({ type }) => type === section.type);
  return isThere
    ? vesk.vesk_sections.map(each => (each.type === section.type ? section : each))
    : [...vesk.vesk_sections, section];
}

function listOf(value: unknown, name: string, limit: number): Fields[] {
  if (!Array.isArray(value) || !value.every(isRecord)) {
    throw new Refusal(400, `"${name}" has to be a list of records.`);
  }
  if (value.length > limit) throw new Refusal(400, `"${name}" has more than ${limit} entries.`);
  return value;
}

/** Media are named by id; {} and null mean none. */
function readMedia(sent: unknown, user: User, store: Store) {
  if (!isRecord(sent) || sent.id === undefined) return null;
  return findMedia(wholeNumber(sent.id, 'media.id'), user, store);
}

/** An intro is either stored media or the task of an uploaded video. */
function readIntro(
  sent: Fields,
  _before: VeskSection | undefined,
  user: User,
  store: Store,
): VeskSection {
  const section = { ...emptySection, type: ESectionType.INTRO };
  if (sent.task_id) {
    const { id, organization } = requireTask(sent.task_id, store);
    requireMember(user, organization);
    return { ...section, task_id: id };
  }
  const media = readMedia(sent.media, user, store);
  if (!media) throw new Refusal(400, 'An intro needs "media" with an id, or a "task_id".');
  return media.task_id
    ? { ...section, task_id: media.task_id }
    : { ...section, media: asMediaRecord(media) };
}

/** Ids of the stored question and its choices stay, all others are new. */
function readQuestion(
  sent: Fields,
  before: VeskSection | undefined,
  user: User,
  store: Store,
): VeskSection {
  const media: MediaRecord | null = readMedia(sent.media, user, store);
  const questions = listOf(sent.questions, 'questions', 1).map(question =>
    asQuestion(question, before?.questions[0], store),
  );
  return {
    ...emptySection,
    type: ESectionType.QUESTION,
    media: media && asMediaRecord(media),
    questions,
  };
}

function asQuestion(
  sent: Fields,
  before: QuestionRecord | undefined,
  store: Store,
): QuestionRecord {
  const type = oneOf(sent.type, EQuestionType, 'type');
  const known = new Set(before?.choices.map(({ id }) => id));
  const sentChoices = hasChoices(type) ? (sent.choices ?? []) : [];
  const choices = listOf(sentChoices, 'choices', MAX_CHOICES).map(
    (choice, index): AnswerChoice => ({
      id: known.has(Number(choice.id)) ? Number(choice.id) : store.newId('choices'),
      text: longText(choice.text, 'choices.text'),
      is_correct: choice.is_correct === true,
      order: index + 1,
    }),
  );
  const correct = choices.filter(({ is_correct }) => is_correct);
  return {
    id: before?.id !== undefined && before.id === sent.id ? before.id : store.newId('questions'),
    type,
    text: longText(sent.text, 'text'),
    choices,
    // Clients send it under their own name, whole records under the server's.
    is_multi_choice: flagOf(sent.isMultiChoice ?? sent.is_multi_choice ?? false, 'isMultiChoice'),
    correct_choice_id: hasRightAnswer(type) && correct.length === 1 ? correct[0].id : null,
  };
}

function readSummary(
  sent: Fields,
  before: VeskSection | undefined,
  _user: User,
  store: Store,
): VeskSection {
  const known = new Set(before?.summary_cards.map(({ id }) => id));
  const cards = listOf(sent.summary_cards, 'summary_cards', MAX_CARDS).map(
    (card, index): SummaryCard => ({
      id: known.has(Number(card.id)) ? Number(card.id) : store.newId('summaryCards'),
      text: longText(card.text, 'summary_cards.text'),
      font: oneOf(card.font, ESummaryCardFont, 'font'),
      align: oneOf(card.align, EAlign, 'align'),
      size: textOf(card.size ?? 'normal', 'size'),
      color: colorOf(card.color, 'color'),
      background: null,
      order: index,
    }),
  );
  return { ...emptySection, type: ESectionType.SUMMARY, summary_cards: cards };
}

export const readers: Record<VeskPart, typeof readIntro> = {
  intro: readIntro,
  question: readQuestion,
  summary: readSummary,
};

export function colorOf(value: unknown, name: string) {
  const color = textOf(value, name);
  if (!/^#[0-9a-f]{6}$/i.test(color)) {
    throw new Refusal(400, `"${name}" has to be a colour like "#e0c5f6".`);
  }
  return color;
}

/** The sections of a vesk that is sent whole. */
export function readSections(
  sent: unknown,
  before: Readonly<StoredVesk> | undefined,
  user: User,
  store: Store,
): VeskSection[] {
  const sections = listOf(sent, 'vesk_sections', MAX_SECTIONS).flatMap(section => {
    const type = oneOf(section.type, ESectionType, 'type');
    const stored = before && sectionOf(before, type);
    if (type === ESectionType.CONTENT) {
      return { ...emptySection, type, content: { content: 'somestring' } };
    }
    if (type === ESectionType.INTRO && isEmptyIntro(section)) return [];
    return readers[type](section, stored, user, store);
  });
  if (new Set(sections.map(({ type }) => type)).size < sections.length) {
    throw new Refusal(400, 'A vesk has at most one section of each type.');
  }
  return sections;
}

const isEmptyIntro = ({ task_id, media }: Fields) =>
  !task_id && !(isRecord(media) && media.id !== undefined);
