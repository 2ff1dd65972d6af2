import type { VeskRecord } from '@/data/content/records/veskRecords';

/** Whom a learner came through: the organization's distribution, or a link passed on. */
export const EChannel = {
  communication_hub: 'communication_hub',
  organically: 'organically',
} as const;
export type EChannel = (typeof EChannel)[keyof typeof EChannel];

export const EAnswerState = {
  NOT_ANSWERED: 'NOT_ANSWERED',
  ANSWERED: 'ANSWERED',
  ANSWERED_CORRECT: 'ANSWERED_CORRECT',
  ANSWERED_INCORRECT: 'ANSWERED_INCORRECT',
} as const;
export type EAnswerState = (typeof EAnswerState)[keyof typeof EAnswerState];

/** Null where there is no right and wrong. */
export const answerStateOf = (isRight: boolean | null): EAnswerState =>
  isRight === null
    ? EAnswerState.ANSWERED
    : isRight
      ? EAnswerState.ANSWERED_CORRECT
      : EAnswerState.ANSWERED_INCORRECT;

export interface LearnerUser {
  /** Null for guests, who have the two guest fields. */
  id: number | null;
  guest_id?: number;
  guest_alias?: string;
  first_name: string;
  last_name: string;
  profile_image: string | null;
}

export interface LearnerActivity {
  last_interaction_date: string;
  view_intro_date: string | null;
  answer_date: string | null;
  comment_date: string | null;
  answer: EAnswerState;
  answer_text: string;
  answer_media_url: string;
  choice_ids: number[];
  commented: boolean;
}

/** One learner of one vesk: all figures of the vesk are counted from these. */
export interface StoredLearner {
  id: number;
  vesk: number;
  user: LearnerUser;
  channel: EChannel;
  /** Ids of the organization's attribute values; guests have none. */
  attribute_values: number[];
  /** Absent: was reached and did nothing. */
  activity?: LearnerActivity;
  comments: { text: string; at: string }[];
}

type Learner = Pick<StoredLearner, 'activity'>;

export const hasViewed = ({ activity }: Learner) => Boolean(activity?.view_intro_date);
export const hasAnswered = ({ activity }: Learner) =>
  activity !== undefined && activity.answer !== EAnswerState.NOT_ANSWERED;
export const hasCommented = ({ activity }: Learner) => Boolean(activity?.commented);

/** What learners are asked: a vesk has one question at most. */
export const questionOf = ({ vesk_sections }: Pick<VeskRecord, 'vesk_sections'>) =>
  vesk_sections.flatMap(({ questions }) => questions).at(0);
