import { randomBytes } from 'node:crypto';
import { extname } from 'node:path';
import type { FastifyRequest } from 'fastify';
import { nanoid } from 'nanoid';
import { requireCreator } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { openTask, requireTask } from '../processing/tasks';
import { queryOf, textOf } from '../server/input';
import type { Store } from '../store/Store';
import type { StoredUpload } from './uploadRecords';

/** The first label of the bucket's host where there is one; here all objects lie in this folder. */
export const BUCKET = 'storage';

/**
 * A place for one object, in the task that the address names or in a new one: the video then joins
 * the sound that came ahead of it.
 */
export function openSlot(
  request: FastifyRequest,
  { organization, fileName, kind }: Slot,
  store: Store,
): Readonly<StoredUpload> {
  const user = signedInUser(request, store);
  const named = queryOf(request).task_id;
  const task = named ? requireTask(named, store) : undefined;
  const owner = task?.organization ?? organization ?? defaultOrganization(user);
  requireCreator(user, owner);
  const extension = /^\.\w{1,5}$/.exec(extname(textOf(fileName, 'file name')))?.[0] ?? '';
  const key = `${nanoid(16)}${extension.toLowerCase()}`;
  return store.uploads.put(key, {
    key,
    task: (task ?? openTask(owner, user.id, store)).id,
    kind,
    signature: randomBytes(16).toString('hex'),
    parts: {},
    partCount: 0,
    isStored: false,
  });
}

interface Slot {
  /** Absent where the client doesn't say for whom: then the user's default organization. */
  organization?: number;
  fileName: unknown;
  kind: StoredUpload['kind'];
}

type User = ReturnType<typeof signedInUser>;

const defaultOrganization = ({ memberships }: User) =>
  (memberships.find(each => each.is_default) ?? memberships.find(each => each.is_creator))
    ?.organization ?? 0;
