import type { FastifyRequest } from 'fastify';
import { requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { StoredVesk } from '../content/contentRecords';
import { EChannel, type StoredLearner } from '../content/learnerRecords';
import { learnersOf } from '../content/learnersOf';
import { idOf, queryOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';

export type Learner = Readonly<StoredLearner>;

/** A JSON list under one key; none when the key is missing. */
export function listOf<T>(request: FastifyRequest, name: string, read: (item: unknown) => T): T[] {
  const text = queryOf(request)[name];
  if (text === undefined) return [];
  try {
    const list: unknown = JSON.parse(text);
    if (Array.isArray(list)) return list.map(read);
  } catch (error) {
    if (error instanceof Refusal) throw error;
  }
  throw new Refusal(400, `"${name}" has to be a JSON list.`);
}

export const idsOf = (request: FastifyRequest, name: string) =>
  listOf(request, name, item => wholeNumber(item, name));

export function readOrganization(request: FastifyRequest, store: Store) {
  const organization = idOf(request, 'organization');
  requireMember(signedInUser(request, store), organization);
  return organization;
}

/** The vesks that are asked about, all of the organization in the path. */
export function readVesks(request: FastifyRequest, store: Store, ids = idsOf(request, 'vesk_ids')) {
  const organization = readOrganization(request, store);
  if (!ids.length) throw new Refusal(400, '"vesk_ids" has to name a vesk.');
  return ids.map(id => {
    const vesk = store.vesks.get(id);
    if (vesk?.organization !== organization) throw new Refusal(404, 'This vesk does not exist.');
    return vesk;
  });
}

/** The learners of the vesks, narrowed by the filters of the request. */
export function readLearners(request: FastifyRequest, store: Store, vesks: Readonly<StoredVesk>[]) {
  const channels = listOf(request, 'shared_with', channelOf);
  const chosen = new Set(idsOf(request, 'attribute_value_ids'));
  // Values of one attribute are alternatives; each attribute narrows what the others leave.
  const groups = store.attributes
    .all()
    .map(({ values }) => values.flatMap(({ id }) => (chosen.has(id) ? [id] : [])))
    .filter(group => group.length > 0);
  return vesks
    .flatMap(vesk => learnersOf(vesk, store))
    .filter(
      ({ channel, attribute_values: values }) =>
        (!channels.length || channels.includes(channel)) &&
        groups.every(group => group.some(id => values.includes(id))),
    );
}

function channelOf(value: unknown) {
  const channel = Object.values(EChannel).find(each => each === value);
  if (!channel) throw new Refusal(400, '"shared_with" names an unknown way.');
  return channel;
}

const MAX_PAGE_SIZE = 100;

/** The cursor is the place of the next entry. */
export function pageOf<T>(request: FastifyRequest, all: T[], defaultSize: number) {
  const { next = '0', page_size: size = defaultSize } = queryOf(request);
  const start = wholeNumber(next, 'next');
  const asked = Math.max(1, wholeNumber(size, 'page_size'));
  const end = start + Math.min(asked, MAX_PAGE_SIZE);
  return { page: all.slice(start, end), next: end < all.length ? String(end) : null };
}
