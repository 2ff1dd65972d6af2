/*
 * Makes up the people who received the demo vesks, and what each of them did. For every audience
 * whose vesk is in the store, it takes members and guests from fixed lists, spreads their arrivals
 * over the vesk's age and puts one learner row for each. Choices depend on a person's index and
 * the vesk's id, not on chance, so they come out the same on every start; only the times move with
 * the clock. At the end the vesk's own numbers are reduced by what the rows already count.
 */
import { demoOrganizations } from '../scenarios/demoIds';
import {
  type QuestionRecord,
  hasChoices,
  hasRightAnswer,
} from '@/data/content/records/veskRecords';
import {
  EAnswerState,
  EChannel,
  type LearnerActivity,
  type LearnerUser,
  questionOf,
} from '../content/learnerRecords';
import { avatarAddress } from '../drawings/drawingRoutes';
import { countLearners, counterNames } from '../content/counters';
import type { Backend } from '../server/Backend';
import { coverAddress } from './covers/drawCover';
import { anyRemarks, learnersWords } from './learnersWords';

const firstNames =
  'Ida Otto Mira Levi Tove Anselm Ruth Kofi Lena Idris Maud Pavel Nia Ferris Greta Yusuf Alma Tomasz Wren Hal Dina Caspar Suri Emil Bryn Noa Viggo Petra Amos Linnea Oskar Zadie'.split(
    ' ',
  );
const lastNames = 'Marrowby Thistledown Larkspindle Greywether Osterling Pennywhistle'.split(' ');

const MEMBERS = 64;
const WITHOUT_PICTURE = 20;

/**
 * First names repeat after 32 members, but the last name then differs: index 0 takes last name 0,
 * and index 32 takes (160 + 1) % 6 = 5. So no two members share a full name.
 */
export const members: LearnerUser[] = Array.from({ length: MEMBERS }, (_, index) => {
  const first_name = firstNames[index % firstNames.length];
  const last_name =
    lastNames[(index * 5 + Math.floor(index / firstNames.length)) % lastNames.length];
  // Every third member has no picture, from index 1 to 58, which makes 20. Index 61 would be next,
  // but is past the limit of 60.
  const hasPicture = index % 3 !== 1 || index > WITHOUT_PICTURE * 3;
  const profile_image = hasPicture ? avatarAddress(`${first_name} ${last_name}`) : null;
  return { id: 5001 + index, first_name, last_name, profile_image };
});

/**
 * The null id is what marks a guest further down.
 */
export const guests: LearnerUser[] =
  'Quiet Otter,Blue Heron,Early Fox,Tall Reed,Lost Mitten,Second Breakfast,Lake Walker,Nobody Else,אורחת'
    .split(',')
    .map((guest_alias, index) => ({
      id: null,
      guest_id: 7001 + index,
      guest_alias,
      first_name: '',
      last_name: '',
      profile_image: null,
    }));

const hebrewNames =
  'יעל ברקת,אורי שלו,תמר גלעד,איתי נוימן,מאיה רוזן,עומר חדד,שירה אלון,דניאל כץ,רוני פלג,נועה שחר,גיל אדרי,הדס ברוש,אלון מזרחי,ליאור דקל,מיכל ענבר,עידו סלע,טליה גפן,יונתן צור,אביגיל רז,נדב יער'.split(
    ',',
  );

/**
 * Each name must be exactly two words, as a third would be dropped.
 */
const clinicMembers: LearnerUser[] = hebrewNames.map((name, index) => {
  const [first_name, last_name] = name.split(' ');
  const profile_image = index % 4 === 1 ? null : avatarAddress(name);
  return { id: 5201 + index, first_name, last_name, profile_image };
});

/**
 * Members and guests are taken from the start of their lists; a number larger than the list just
 * yields the whole list.
 */
interface Audience {
  vesk: number;
  members: number;
  /** So many of the members did something. */
  active: number;
  guests: number;
  /** Nobody got it from the organization: all came by links that were passed on. */
  isNeverDistributed?: true;
}

const audiences: Audience[] = [
  { vesk: 304, members: 64, active: 45, guests: 9 },
  { vesk: 301, members: 40, active: 31, guests: 4 },
  { vesk: 302, members: 30, active: 19, guests: 2 },
  { vesk: 303, members: 24, active: 16, guests: 0 },
  { vesk: 305, members: 12, active: 5, guests: 1 },
  { vesk: 306, members: 18, active: 18, guests: 0 },
  { vesk: 307, members: 52, active: 44, guests: 5 },
  { vesk: 308, members: 9, active: 9, guests: 9, isNeverDistributed: true },
  { vesk: 309, members: 20, active: 9, guests: 0 },
  { vesk: 310, members: 36, active: 33, guests: 1 },
  { vesk: 312, members: 14, active: 8, guests: 2 },
  { vesk: 328, members: 6, active: 2, guests: 0 },
  // Much older than the rows: most of their people were only counted.
  { vesk: 314, members: 48, active: 40, guests: 3 },
  { vesk: 324, members: 64, active: 60, guests: 9 },
  { vesk: 341, members: 20, active: 14, guests: 2 },
  { vesk: 342, members: 16, active: 11, guests: 0 },
  { vesk: 343, members: 20, active: 17, guests: 1 },
  { vesk: 344, members: 12, active: 7, guests: 0 },
  { vesk: 345, members: 18, active: 12, guests: 0 },
  { vesk: 347, members: 20, active: 19, guests: 0 },
];

const MINUTE_MS = 60_000;

/** Goes through all values in turn, but not in their order. */
export const valueAt = (values: number[], turn: number) =>
  values[(turn * (values.length % 3 === 0 ? 5 : 3)) % values.length];

export function addDemoLearners(valuesOf: Map<number, number[][]>, { store }: Backend) {
  for (const { vesk: id, active, isNeverDistributed, ...audience } of audiences) {
    const vesk = store.vesks.get(id);
    if (!vesk) continue;
    // Arrivals are spread evenly from this moment on: of 18 people the first comes after 1/20 of
    // the vesk's age and the last after 18/20.
    const made = Date.parse(vesk.created_at);
    // Everyone came between the vesk's first minutes and now.
    const timeOf = (place: number, of: number) =>
      made + ((Date.now() - made) * (place + 1)) / (of + 2);
    // One list of values for each attribute, of which every member gets one. Guests get none.
    const attributeValues = valuesOf.get(vesk.organization) ?? [];
    const isClinic = vesk.organization === demoOrganizations.clinics;
    const team = isClinic ? clinicMembers : members;
    // The default of one empty answer keeps the list from being empty, which answerOf relies on.
    const { answers = [''], remarks = anyRemarks[isClinic ? 'he' : 'en'] } =
      learnersWords[id] ?? {};
    const question = questionOf(vesk);
    // One turn in six gives no answer: for vesk 304 that is index 2, as 306 is divisible by 6.
    const given = (turn: number) =>
      question && turn % 6 !== 0 ? answerOf(question, answers, turn) : undefined;
    const people = [...team.slice(0, audience.members), ...guests.slice(0, audience.guests)];
    people.forEach((user, index) => {
      // Members come first in the list, so the index alone tells the active ones: for vesk 304
      // those are 0 to 44. Guests are active wherever they stand.
      const isActive = user.id === null || index < active;
      const at = timeOf(index, people.length);
      const hasRemark = isActive && vesk.discussion_enabled && (index + id) % 5 === 0;
      // Commenters are five apart, so dividing by 5 gives neighbours consecutive remarks.
      const text = remarks[Math.floor((index + id) / 5) % remarks.length];
      const remark = { text, at: iso(at + 9 * MINUTE_MS) };
      const isOrganic = isNeverDistributed || user.id === null || index % 7 === 3;
      const learner = store.newId('learners');
      store.learners.put(learner, {
        id: learner,
        vesk: id,
        user,
        channel: isOrganic ? EChannel.organically : EChannel.communication_hub,
        attribute_values:
          user.id === null ? [] : attributeValues.map(values => valueAt(values, index)),
        ...(isActive && { activity: activityOf(given(index + id), at, hasRemark) }),
        comments: hasRemark ? [remark] : [],
      });
    });
    // Those who were only counted, before there were rows: together they are the vesk's numbers.
    const counted = countLearners(id, store);
    // A number of 100 with 73 in the rows leaves 27. Where the rows hold more than the number, 0
    // is left. The rows must be stored before they are counted.
    const earlier = counterNames.map(name => [name, Math.max(0, vesk[name] - counted[name])]);
    store.vesks.change(id, Object.fromEntries(earlier));
  }
}

/**
 * Never later than now: answers and comments are dated minutes after the arrival, which could be
 * in the future for a very new vesk.
 */
const iso = (time: number) => new Date(Math.min(time, Date.now())).toISOString();

/** Of somebody who came at this time. */
export function activityOf(
  answer: typeof noAnswer | undefined,
  at: number,
  commented: boolean,
): LearnerActivity {
  // The latest thing done counts: a comment after 9 minutes, else an answer after 4, else the
  // arrival itself.
  const last = at + (commented ? 9 : answer ? 4 : 0) * MINUTE_MS;
  return {
    ...(answer ?? noAnswer),
    last_interaction_date: iso(last),
    view_intro_date: iso(at),
    answer_date: answer ? iso(at + 4 * MINUTE_MS) : null,
    comment_date: commented ? iso(at + 9 * MINUTE_MS) : null,
    commented,
  };
}

/**
 * Spreading this copies choice_ids by reference, so the array must not be changed in place. The
 * casts widen the types so that typeof noAnswer also fits real answers.
 */
const noAnswer = {
  answer: EAnswerState.NOT_ANSWERED as EAnswerState,
  answer_text: '',
  answer_media_url: '',
  choice_ids: [] as number[],
};

/**
 * Unless told otherwise, three turns in four know the answer. Open questions need at least one
 * text in openAnswers, the others at least one choice.
 */
export function answerOf(
  { type, choices }: QuestionRecord,
  openAnswers: string[],
  turn: number,
  knows = turn % 4 !== 1,
): typeof noAnswer {
  if (!hasChoices(type)) {
    const answer_text = openAnswers[turn % openAnswers.length];
    const hasPicture = answer_text.includes('picture');
    const answer_media_url = hasPicture ? coverAddress('lantern-desk-forest') : '';
    return { ...noAnswer, answer: EAnswerState.ANSWERED, answer_text, answer_media_url };
  }
  // Who knows picks all the right choices; anybody else, or a question without right ones, gets a
  // single choice by turn.
  const right = choices.filter(({ is_correct }) => is_correct);
  const isRight = right.length > 0 && knows;
  const chosen = isRight ? right : [choices[turn % choices.length]];
  // A guess can hit: with three choices, turn 9 doesn't know but picks choice 0, which may be the
  // right one. If several are right, one alone is not enough.
  const isReallyRight =
    chosen.every(({ is_correct }) => is_correct) && chosen.length === right.length;
  return {
    ...noAnswer,
    choice_ids: chosen.map(({ id }) => id),
    answer: !hasRightAnswer(type)
      ? EAnswerState.ANSWERED
      : isReallyRight
        ? EAnswerState.ANSWERED_CORRECT
        : EAnswerState.ANSWERED_INCORRECT,
  };
}
