/** The tabs of the statistics, under the names that links and push messages use, too. */
export const EAnalyticsScreenTabs = {
  OVERVIEW: 'overview',
  VIEWS: 'views',
  ANSWERS: 'answers',
  COMMENTS: 'comments',
} as const;
export type EAnalyticsScreenTabs = (typeof EAnalyticsScreenTabs)[keyof typeof EAnalyticsScreenTabs];

export const ECurrentList = { ATTRIBUTES: 'attributes', USERS: 'users' } as const;
export type ECurrentList = (typeof ECurrentList)[keyof typeof ECurrentList];

// The filters of the users lists, as the server takes them.
export const EEngagedFilterValue = { ALL: 'all', ENGAGED: 'true', NOT_ENGAGED: 'false' } as const;
export type EEngagedFilterValue = (typeof EEngagedFilterValue)[keyof typeof EEngagedFilterValue];

export const EAnsweredFilterValue = {
  ALL: 'all',
  ANSWERED: 'true',
  NOT_ANSWERED: 'false',
  CORRECTLY: 'correctly',
  INCORRECTLY: 'incorrectly',
} as const;
export type EAnsweredFilterValue = (typeof EAnsweredFilterValue)[keyof typeof EAnsweredFilterValue];

export const ECommentedFilterValue = {
  ALL: 'all',
  COMMENTED: 'true',
  NOT_COMMENTED: 'false',
} as const;
export type ECommentedFilterValue =
  (typeof ECommentedFilterValue)[keyof typeof ECommentedFilterValue];

export const EAnsweredValue = {
  NOT_ANSWERED: 'NOT_ANSWERED',
  ANSWERED: 'ANSWERED',
  ANSWERED_CORRECT: 'ANSWERED_CORRECT',
  ANSWERED_INCORRECT: 'ANSWERED_INCORRECT',
} as const;
export type EAnsweredValue = (typeof EAnsweredValue)[keyof typeof EAnsweredValue];

/** How a learner came to the vesk. */
export const ESharedWithFilter = {
  COMMUNICATION_HUB: 'communication_hub',
  ORGANICALLY: 'organically',
} as const;
export type ESharedWithFilter = (typeof ESharedWithFilter)[keyof typeof ESharedWithFilter];

export const EAggregatedFields = {
  VIEWS: 'views',
  ANSWERS: 'answers',
  COMMENTS: 'comments',
  TOTAL_USERS_COUNT: 'total_users_count',
} as const;
export type EAggregatedFields = (typeof EAggregatedFields)[keyof typeof EAggregatedFields];

export const ESortByType = { VIEWS: 'views', ANSWERS: 'answers', COMMENTS: 'comments' } as const;
export type ESortByType = (typeof ESortByType)[keyof typeof ESortByType];

export const ESortingDirection = { ASC: 'asc', DESC: 'desc' } as const;
export type ESortingDirection = (typeof ESortingDirection)[keyof typeof ESortingDirection];

export type DisplayMode = 'percentage' | 'absolute';

/** The server's sort keys. */
export type ESortBy = `${ESortByType}_${DisplayMode}`;

/** Where the next page starts; goes back to the server as it came. */
export type Cursor = string | number | null;

/** One learner in the users lists. */
export interface AnalyticsUserRow {
  user: {
    /** Empty for guests, who have the two guest fields. */
    id: number | null;
    guest_id?: number | string | null;
    guest_alias?: string;
    first_name: string;
    last_name: string;
    profile_image: string | null;
  };
  /** Absent when the learner did nothing with the vesk. */
  activity?: {
    last_interaction_date: string;
    view_intro_date: string | null;
    answer_date: string | null;
    comment_date: string | null;
    answer: EAnsweredValue;
    answer_text: string;
    answer_media_url: string;
    choice_ids: number[];
    commented: boolean;
  } | null;
}

export interface UsersPage {
  results: AnalyticsUserRow[];
  next: Cursor;
}

/** In breakdowns with the counts that were asked for: so many of the total did it. */
export interface AttributeValueRecord {
  id: number;
  name: string;
  views_absolute?: number;
  answers_absolute?: number;
  comments_absolute?: number;
  total_users_count?: number;
}

/** What an organization knows of its learners, such as their department. */
export interface AttributeRecord {
  id: number;
  title: string;
  values: AttributeValueRecord[];
}

/** The counts of guests, drawn like one more attribute. */
export type GuestsAttributeData = Required<Omit<AttributeValueRecord, 'id' | 'name'>>;
