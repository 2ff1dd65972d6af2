import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import type { AuthState } from '@/data/accounts/auth/authSlice';
import { currentSession } from '@/core/http/authorization';
import { getFeed } from '@/data/content/feed/feedApi';
import {
  EFeedSortField,
  ESortDirection,
  type FeedRecord,
  type IFeedObjectType,
} from '@/data/content/records/feedRecords';

/** Where, by whom and after what something new was begun. Noted at the tap: another try may come late. */
export interface Origin {
  organization?: number;
  creator?: number;
  /** The highest id of its kind that was known. */
  after: number;
}

export const originSelector =
  (known: object) =>
  (state: { auth: AuthState }): Origin => ({
    organization: activeOrganizationSelector(state).id,
    creator: userSelector(state)?.id,
    after: Math.max(0, ...Object.keys(known).map(Number)),
  });

interface Creation<Made> {
  /** An earlier try has failed. */
  isAgain: boolean;
  origin: Origin;
  type: IFeedObjectType;
  isIt: (record: Made) => boolean;
  create: () => Promise<{ data: Made }>;
}

const made = new Set<string>();
const keyOf = ({ id }: { id: number }) => `${currentSession()}: ${id}`;

/**
 * A connection that breaks may take the answer alone. So another try looks first whether the one before
 * has made it, and nothing is made twice.
 */
export async function createOnce<Made extends { id: number }>(creation: Creation<Made>) {
  const record =
    (creation.isAgain && (await findCreated(creation))) || (await creation.create()).data;
  made.add(keyOf(record));
  return record;
}

async function findCreated<Made extends { id: number }>({ origin, type, isIt }: Creation<Made>) {
  const { organization = 0, creator = 0, after } = origin;
  const { data } = await getFeed({
    filters: { organization, type: [type], creatorIds: [creator] },
    sort: { field: EFeedSortField.created_at, direction: ESortDirection.desc },
    pagination: true,
    page: 1,
    page_size: 5,
  });
  const records = data.results as (FeedRecord & Made)[];
  return records.find(record => record.id > after && !made.has(keyOf(record)) && isIt(record));
}
