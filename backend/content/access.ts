import type { FastifyRequest } from 'fastify';
import { requireEditor, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { idOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';

/** The product's own organization: whoever is signed in may read and copy its content. */
export const PUBLIC_ORGANIZATION = 1;

type Kind = 'vesk' | 'playlist';

export function findReadable<K extends Kind>(
  kind: K,
  id: number,
  request: FastifyRequest,
  store: Store,
) {
  const user = signedInUser(request, store);
  const record = (kind === 'vesk' ? store.vesks : store.playlists).get(id);
  if (!record) throw new Refusal(404, `There is no ${kind} ${id}.`);
  if (record.organization !== PUBLIC_ORGANIZATION) requireMember(user, record.organization);
  return { user, record: record as NonNullable<ReturnType<Store[`${K}s`]['get']>> };
}

/** The record named in the address, for reading. */
export const readable = <K extends Kind>(kind: K, request: FastifyRequest, store: Store) =>
  findReadable(kind, idOf(request), request, store).record;

export function findEditable<K extends Kind>(
  kind: K,
  id: number,
  request: FastifyRequest,
  store: Store,
) {
  const found = findReadable(kind, id, request, store);
  const { record } = found;
  const owner = 'owner' in record ? record.owner : record.creator;
  requireEditor(found.user, record.organization, owner);
  return found;
}

/** The record named in the address, for changing. */
export const editable = <K extends Kind>(kind: K, request: FastifyRequest, store: Store) =>
  findEditable(kind, idOf(request), request, store).record;
