import type { StoredUser } from '../accounts/accountRecords';
import { mayEdit } from '../accounts/rights';
import { wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { StoredVesk } from './contentRecords';

const MAX_PAGE_SIZE = 100;

interface Listed {
  subject: string;
  created_at: string;
}

/**
 * What an organization's lists show to a member. A private vesk is for its owner and content admins;
 * whoever has its link opens it like any other.
 */
export const veskLister =
  (user: Readonly<StoredUser>, organization: number) => (vesk: StoredVesk) =>
    vesk.organization === organization &&
    !vesk.isHidden &&
    (!vesk.is_private || mayEdit(user, organization, vesk.owner));

/** Of two made in the same moment, the later one leads. */
export const newestFirst = <T extends Listed>(records: readonly T[]) =>
  records.toReversed().sort((a, b) => Date.parse(b.created_at) - Date.parse(a.created_at));

/** Whatever stands in the name counts; letter case does not. */
export function withName(search: string | undefined) {
  const wanted = (search ?? '').toLocaleLowerCase();
  return ({ subject }: Listed) => subject.toLocaleLowerCase().includes(wanted);
}

/** Pages count from 1; a page behind the last one is empty. */
export function pageOf<T>(records: readonly T[], page: number, pageSize: unknown) {
  const size = wholeNumber(pageSize, 'page_size');
  if (page < 1) throw new Refusal(400, 'Pages count from 1.');
  if (size < 1 || size > MAX_PAGE_SIZE) {
    throw new Refusal(400, `A page holds 1 to ${MAX_PAGE_SIZE} entries.`);
  }
  return {
    records: records.slice((page - 1) * size, page * size),
    pages: Math.ceil(records.length / size),
  };
}
